#include "features/gacha/draw/newmember/NewMemberCardPerformance.h"

#include "core/Numbers.h"
#include "features/cards/illust/PremiumCard.h"
#include "features/gacha/draw/reveal/GachaAnimationNameView.h"
#include "master/cards/CardMaster.h"
#include "ui/animation/AnimationExtensions.h"

REGISTER_COMPONENT(NewMemberCardPerformance);

namespace {

// The indices of the clips in `_animationFace`.
constexpr int SilentClip = 0;
constexpr int SpeakingClip = 1;
constexpr int ClosingClip = 2;

} // namespace

Task<> NewMemberCardPerformance::SetDataAsync(std::shared_ptr<NewMemberAnimationModel> model)
{
    _model = std::move(model);
    ShowUnit();
    const std::string& message = _model->Card->Master()->GachaMessage;
    _message->SetText(message);
    _message->SetActive(!message.empty());
    _nameView->Render(*_model->Card);
    _premiumCard = co_await _model->LoadAsync();
    ShowCard();
}

void NewMemberCardPerformance::ShowUnit()
{
    const CharacterMaster* character = _model->Card->Master()->Character();
    const int look = character->Unit()->ImageIndex();
    _background->SetPicture(At(*_unitBackgroundSprites, look));
    for (const Ref<Image>& logo : _logos)
        logo->SetPicture(At(*_unitLogoSprites, look));
    if (const std::optional<Color> color = ParseColor(character->ColorCode)) {
        for (const Ref<Graphic>& light : _lights)
            light->SetColor(color->WithAlpha(0));
    }
}

void NewMemberCardPerformance::ShowCard()
{
    _face->SetTexture(_model->CardLimitBreakTexture);
    _face->NativeSize();
    const float headY = _model->Card->GetCardIllustFocusDistance(Shared::Objects::Card::IllustFocusType::HeadY);
    _face->GetRect()->SetY(-_face->GetRect()->Height() / 2 * headY);
    _card->SetTexture(_model->HasPremiumCard() ? _model->CardMaxLimitBreakTexture : _model->CardLimitBreakTexture);
}

Task<> NewMemberCardPerformance::PlayFaceAnimationAsync(CancelToken token)
{
    const auto play = [&](int clip) {
        AnimationExtensions::SetClipIndex(_animationFace, clip);
        return _animationFace->PlayToEnd({}, token);
    };
    if (_model->HasVoice())
        co_await CatchCancel(WhenAll(SpeakAsync(token), play(SpeakingClip)));
    else
        co_await CatchCancel(play(SilentClip));
    co_await CatchCancel(play(ClosingClip));
    _animationFace->SetActive(false);
    _voice.Stop();
}

Task<> NewMemberCardPerformance::SpeakAsync(CancelToken token)
{
    constexpr float SecondsBefore = 1.15f;
    _voice.SetSheet(_model->Acb());
    co_await Delay(SecondsBefore, token);
    co_await _voice.SpeakAsync(token);
}

Task<> NewMemberCardPerformance::PlayCardAnimationAsync(CancelToken token)
{
    const auto showMoving = [this](bool isShown) {
        if (_premiumCard)
            _premiumCard->Scene->SetActive(isShown);
    };
    showMoving(true);
    _animationCard->SetActive(true);
    _model->Card->AdjustCardIllustFullScreenPosition(*_card->GetRect());
    co_await CatchCancel(_animationCard->PlayToEnd({}, token));
    _animationCard->SetActive(false);
    showMoving(false);
}
