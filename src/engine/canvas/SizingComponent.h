#pragma once

#include "engine/canvas/Rect.h"

namespace Engine {

// The base of components whose every setting bears on the sizes of rectangles.
class SizingComponent : public Component {
protected:
    void Invalidate() const { GetRect()->InvalidateLayout(); }
    void OnSettingChanged(Field&) override { Invalidate(); }
};

} // namespace Engine
