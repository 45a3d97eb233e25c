#include "engine/widgets/FocusRing.h"

#include "engine/canvas/Rect.h"
#include "engine/input/Picking.h"
#include "engine/widgets/KeyFocus.h"
#include "engine/widgets/TextField.h"

namespace Engine {

REGISTER_COMPONENT(FocusRing);

void FocusRing::UpdateLate()
{
    // A text field shows its focus itself.
    const Ref<Selectable> widget = KeyFocus::Current();
    const bool isShown = widget && !widget.As<TextField>() && ReachablePoint(*widget->GetNode());
    _ring->SetActive(isShown);
    if (isShown) {
        const Box box = widget->GetRect()->WorldBounds();
        _ring->SetWorldCorners(box.Min(), box.Max());
    }
}

} // namespace Engine
