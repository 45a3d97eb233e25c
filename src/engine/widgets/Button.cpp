#include "engine/widgets/Button.h"

#include "engine/app/Clock.h"

namespace Engine {

REGISTER_COMPONENT(Button, Selectable);

void Button::Click()
{
    if (!IsActiveAndEnabled() || !IsInteractable() || Clock::FrameNumber() < _nextClickFrame)
        return;
    _nextClickFrame = Clock::FrameNumber() + 2;
    OnClick.Invoke();
}

} // namespace Engine
