#include "features/multi/MultiTicker.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/Theme.h"
#include "engine/motion/Tween.h"
#include "engine/text/Label.h"

REGISTER_COMPONENT(MultiTicker);

void MultiTicker::SetText(std::string newText)
{
    _mainMessage->SetText(newText);
}

Task<> MultiTicker::ShowAsync()
{
    GetNode()->SetActive(true);
    GetRect()->SetX(OutScreenPosition);
    return Animate(this, Animated::X(this), 0, Theme::Number("slide"), {.ease = Theme::Get<Ease>("slide.ease")});
}
