#include "features/gacha/draw/reveal/GachaAnimationCardAnimation.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Utf8.h"
#include "features/gacha/draw/GachaAnimationModel.h"
#include "features/gacha/draw/reveal/GachaAnimationNameView.h"
#include "master/cards/CardMaster.h"

REGISTER_COMPONENT(GachaAnimationCardAnimation);

float GachaAnimationCardAnimation::NameSize(float width, int characterCount)
{
    constexpr float RoomForSigns = 260 + 115;
    constexpr float WidthOfCharacter = 1.25f;
    const float size = (width - RoomForSigns) / float(std::max(characterCount, 1)) / WidthOfCharacter;
    return std::clamp(size, MinFontSize, MaxFontSize);
}

void GachaAnimationCardAnimation::SetData(std::shared_ptr<GachaAnimationModel> model)
{
    _model = std::move(model);
    for (const Ref<TextureImage>& image : _charaImages) {
        image->SetTexture(_model->CharaTexture);
        if (_model->IsCutOut())
            image->NativeSize();
    }
    for (const Ref<Label>& text : _texts)
        text->SetText(_model->CharacterName);
}

Task<> GachaAnimationCardAnimation::PlayAsync(CancelToken token)
{
    _tapToNext->SetActive(false);
    _foreground->SetAlpha(0);
    SetActive(true);
    const int nameLength = int(Utf8::Length(_model->Card.Master()->Character()->FullName));
    _nameView->Render(_model->Card, NameSize(_rectTrans->Width(), nameLength));
    PlaySEGet();
    if (!_model->IsCutOut()) {
        for (const Ref<TextureImage>& image : _charaImages)
            _model->Card.AdjustCardIllustFullScreenPosition(*image->GetRect());
    }

    _playableDirector->Play();
    co_await CatchCancel(Race(Delay(WaitSecond, token), _tapDetector->WaitTapped(token)));
    _tapToNext->SetActive(true);
    _tapDetector->Reset();
    co_await CatchCancel(_tapDetector->WaitTapped(token));

    co_await Animate(this, Animated::ColorOf(Ref<Graphic>(_foreground)), Color::Black, FadeOutSecond);
    _playableDirector->Stop();
    SetActive(false);
}

// Plays the sound for cards of the three lowest rarities. For rarer cards, a sound was already played at the end of
// their announcement.
void GachaAnimationCardAnimation::PlaySEGet() const
{
    static constexpr std::array Sounds{OutgameSE::UnlockPopup, OutgameSE::GachaCardGet2, OutgameSE::GachaCardGet3};
    if (_model->RarityId >= 1 && _model->RarityId <= std::ssize(Sounds))
        SoundPlayer::SE().Play(Sounds[_model->RarityId - 1]);
}

void GachaAnimationCardAnimation::ShowNewIcon()
{
    if (!_model->IsNew)
        return;
    _nameView->ShowNewIcon();
    SoundPlayer::SE().Play(OutgameSE::GachaNew);
}

void GachaAnimationCardAnimation::PlaySEName()
{
    SoundPlayer::SE().Play(OutgameSE::GachaCharacterName);
}
