#pragma once

#include "engine/canvas/Fitter.h"
#include "engine/canvas/SizingComponent.h"

namespace Engine {

// Gives its node the size of its content, like "auto" in a layout, but only while this component is enabled.
class SizeFitter : public SizingComponent, public IFitter {
public:
    bool Fits(int axis) const { return axis == 0 ? _horizontal : _vertical; }

    Vector2 Fit(Vector2 size, Vector2 parentSize) override;

private:
    Setting<bool> _horizontal{this, "horizontal", false};
    Setting<bool> _vertical{this, "vertical", false};
};

} // namespace Engine
