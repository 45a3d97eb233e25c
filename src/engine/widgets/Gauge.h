#pragma once

#include "engine/scene/Component.h"

namespace Engine {

// Shows how full something is. Its bar grows from the left and is never narrower than high, so that its ends stay
// round.
class Gauge : public Component {
public:
    // From 0, which shows no bar, to 1.
    float Value() const { return _value; }
    void SetValue(float value);

protected:
    void OnWake() override { SetValue(_value); }

private:
    Setting<float> _value{this, "value", 0};
    Wired<Rect> _bar{this, "bar"};
};

} // namespace Engine
