#include "features/cards/illust/CardIllustExpandView.h"

#include "engine/motion/Tween.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/input/InputBlockController.h"
#include "framework/ui/OnPress.h"

REGISTER_COMPONENT(CardIllustExpandView);

void CardIllustExpandView::OnWake()
{
    OnPress(this, _expandButton, [this] { Animate(); });
    OnPress(this, _shrinkButton, [this] { Animate(); }, OutgameSE::Cancel);
}

void CardIllustExpandView::Expand(const Shared::Objects::Card* card)
{
    const std::shared_ptr<Texture> texture = _smallImage->GetTexture();
    if (!texture)
        return;
    for (const Ref<TextureImage>& image : std::array<Ref<TextureImage>, 3>{_fitImage, _expandImage, _animateIllust})
        image->SetTexture(texture);
    for (const Ref<AspectFitter>& fitter : _fitters)
        fitter->SetRatio(static_cast<float>(texture->Width()) / static_cast<float>(texture->Height()));

    _expandImage->GetRect()->SetY(0);
    if (card)
        card->AdjustCardIllustFullScreenPosition(*_expandImage->GetRect());

    const auto shrink = [this] {
        FlyToAsync(State::Small).Forget();
        return true;
    };
    Animate();
    AndroidBackKey::RegisterCallback(shrink, [self = Ref(this)] {
        return !self || (self->_state.Get() == State::Small && !self->_animateIllust->GetNode()->IsActive());
    });
}

void CardIllustExpandView::Animate()
{
    constexpr std::array Following{State::Fit, State::Expand, State::Small};
    FlyToAsync(Following.at(std::to_underlying(_state.Get()))).Forget();
}

Ref<TextureImage> CardIllustExpandView::ImageOf(State state) const
{
    return std::array<Ref<TextureImage>, 3>{_smallImage, _fitImage, _expandImage}.at(std::to_underlying(state));
}

Task<> CardIllustExpandView::FlyToAsync(State next)
{
    constexpr float AnimationDuration = 0.5f;
    const auto block = InputBlockController::BlockWithUsing();
    const Ref<TextureImage> from = ImageOf(_state.Get());
    const Ref<TextureImage> to = ImageOf(next);
    _expandButton->SetActive(next == State::Fit);
    _expandIllustScrollRect->SetActive(next == State::Expand);
    _expandIllustScrollRect->StopMovement();

    const Ref<Rect> flying = _animateIllust->GetRect();
    const auto place = [flying, start = from->GetRect()->WorldCorners(),
                        end = to->GetRect()->WorldCorners()](float part) {
        flying->SetWorldCorners(start[0] + (end[0] - start[0]) * part, start[2] + (end[2] - start[2]) * part);
    };
    place(0);
    _animateIllust->SetActive(true);
    from->SetEnabled(false);
    to->SetEnabled(false);

    const Color color = _backgroundColors->at(std::to_underlying(next));
    _background->SetCatchesTouches(color.a > 0);
    Engine::Animate(this, Animated::ColorOf(_background), color, AnimationDuration);
    co_await Engine::Animate(this, Animated::From(0.f, place), 1, AnimationDuration, {.ease = Ease::InOutBack});

    _animateIllust->SetActive(false);
    to->SetEnabled(true);
    _state.Set(next);
}
