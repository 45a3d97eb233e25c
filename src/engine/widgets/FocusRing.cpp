#include "engine/widgets/FocusRing.h"

#include "engine/app/Screen.h"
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
        // The ring is drawn outside the box. So the box is kept away from the edges of the screen, otherwise the ring
        // around a widget that fills the screen could not be seen.
        const Vector2 room = Vector2{1, 1} * Screen::Size().y / 50;
        _ring->SetWorldCorners(Max(box.Min(), room), Min(box.Max(), Screen::Size() - room));
    }
}

} // namespace Engine
