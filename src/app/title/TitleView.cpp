#include "app/title/TitleView.h"

#include "app/title/TitleDisplay.h"
#include "core/Log.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/TextureImage.h"
#include "engine/motion/Tween.h"
#include "net/EnsureFileList.h"
#include "shared/helpers/AsyncTaskHelper.h"
#include "shared/objects/Card.h"
#include "ui/animation/AnimationSequencer.h"

REGISTER_COMPONENT(TitleView);

namespace {

constexpr int HideState = 2;
constexpr float CardFadeSeconds = 0.3f;
constexpr float LogoMoveSeconds = 0.6f;
constexpr float LogoScaleBesideCard = 0.5f;

} // namespace

void TitleView::DecideCard()
{
    _card = TitleDisplay::DrawCard();
}

Task<> TitleView::ShowAsync()
{
    DecideCard();
    if (_card) {
        _defaultAnimation->GetNode()->SetActive(false);
        _cardImage->GetNode()->Parent()->SetActive(true);
    } else {
        co_await ShowLakeAsync();
    }
    co_await _startAnimation->PlayAsync();
    _startAnimation->Play();
}

Task<> TitleView::ShowLakeAsync()
{
    for (const Ref<ClipPlayer>& light : _lightAnimations)
        light->Play();
    co_await _defaultAnimation->PlayAsync();
    _defaultAnimation->Play();
}

Task<> TitleView::ShowCardAsync()
{
    if (!_card)
        co_return;
    const auto illustration = co_await Outcome(LoadCardAsync());
    if (_isHiding)
        co_return;
    if (!illustration || !*illustration) {
        LOG_INFO("The title screen shows its default picture instead of a card: {}",
                 illustration ? "the card's picture is missing" : MessageOf(illustration.Error()));
        _card = nullptr;
        _cardImage->GetNode()->Parent()->SetActive(false);
        _defaultAnimation->GetNode()->SetActive(true);
        co_return co_await ShowLakeAsync();
    }

    _cardImage->SetTexture(*illustration);
    SetParent(_cardLogo, _cardLogoContainer, Keep::World);
    Animate(this, Animated::Scale(_cardLogo), LogoScaleBesideCard, LogoMoveSeconds, {.ease = Ease::InOutBack});
    Animate(this, Animated::LocalPosition(_cardLogo), {}, LogoMoveSeconds, {.ease = Ease::InOutBack});
    co_await FadeCardAsync(0, 1);
}

Task<std::shared_ptr<Texture>> TitleView::LoadCardAsync()
{
    co_await EnsureFileListAsync();
    _card->AdjustCardIllustFullScreenPosition(*_cardImage->GetRect());
    co_return co_await _illustration.LoadAsync(*_card);
}

void TitleView::PlayPressAnimation()
{
    _knockAnimation->Stop();
    _knockAnimation->Play();
}

Task<> TitleView::HideAsync()
{
    _isHiding = true;
    _startAnimation->Play(HideState);
    return _card ? FadeCardAsync(1, 0) : _defaultAnimation->PlayAsync(HideState);
}

Task<> TitleView::FadeCardAsync(float from, float to)
{
    const auto fade = [this, from, to](float progress) { _cardImage->SetAlpha(Lerp(from, to, progress)); };
    return AsyncTaskHelper::SetIntervalAsync(*this, CardFadeSeconds, fade);
}
