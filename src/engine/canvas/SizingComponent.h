#pragma once

#include "engine/canvas/Rect.h"

namespace Engine {

// The base of components whose settings affect the sizes of rectangles. When a layout file or a clip changes a setting,
// the sizes are calculated anew. Setters have to call Invalidate() for this.
class SizingComponent : public Component {
protected:
    void Invalidate() const { GetRect()->InvalidateLayout(); }
    void OnSettingChanged(Field&) override { Invalidate(); }
};

} // namespace Engine
