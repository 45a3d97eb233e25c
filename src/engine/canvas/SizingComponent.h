#pragma once

#include "engine/canvas/Rect.h"

namespace Engine {

// The base of components whose settings all affect the sizes of rectangles. Each change of a setting makes the layout
// out of date.
class SizingComponent : public Component {
protected:
    void Invalidate() const { GetRect()->InvalidateLayout(); }
    void OnSettingChanged(Field&) override { Invalidate(); }
};

} // namespace Engine
