#include "engine/widgets/Button.h"

namespace Engine {

REGISTER_COMPONENT(Button, Selectable);

void Button::Click()
{
    if (IsActiveAndEnabled() && IsInteractable())
        OnClick.Invoke();
}

} // namespace Engine
