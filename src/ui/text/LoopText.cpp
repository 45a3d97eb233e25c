#include "ui/text/LoopText.h"

#include "engine/canvas/Rect.h"
#include "engine/motion/Animated.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(LoopText);

void LoopText::SetText(std::string_view text)
{
    Stop();
    _text->SetText(text);
    _isTooWide = _text->PreferredWidth() > _container->Width();
    // A text that is too wide is written twice, one copy after the other, so that it can scroll in a loop. When the
    // first copy has left the box, the second copy has taken its place.
    if (_isTooWide)
        _text->SetText(Format(CommonTextType::LoopTextOverflow, text));
}

Task<> LoopText::PlayAsync(int loopCount)
{
    if (!CanLoop())
        return {};
    const float distance = _text->PreferredWidth() / 2;
    _tweener = Animate(this, Animated::X(_text), -distance, distance / _speed,
                       {.ease = Ease::Linear, .loops = std::max(-1, loopCount)});
    return *_tweener;
}

void LoopText::Stop()
{
    if (const auto tweener = std::exchange(_tweener, std::nullopt))
        tweener->Stop();
    _text->GetRect()->SetX(0);
}
