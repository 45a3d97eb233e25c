#pragma once

#include "engine/streams/Event.h"
#include "engine/widgets/Selectable.h"

namespace Engine {

// Lets the player choose a value between a minimum and a maximum. The node `fill` grows with the value until it covers
// its parent, and the node `handle` moves along its own parent: from left to right, or upwards if the slider is
// vertical.
class Slider : public Selectable, public IDragHandler {
public:
    Event<float> OnChanged;

    float Value() const { return _value; }
    // Clamps the value to the range, and rounds it if the slider takes only whole numbers. Raises OnChanged only if the
    // value has changed.
    void Set(float value);
    void SetSilently(float value);
    // The value's place in the range: 0 at the minimum, 1 at the maximum.
    float Fraction() const;

    float Minimum() const { return _minimum; }
    float Maximum() const { return _maximum; }
    // If the value is outside the new range, it moves to the nearest end, and OnChanged is raised.
    void SetRange(float minimum, float maximum);

    void OnPointerDown(const PointerEvent& event) override;
    void OnDrag(const PointerEvent& event) override;
    bool OnKey(KeyStroke stroke) override;

protected:
    void OnActive() override;

private:
    int Axis() const { return _isVertical ? 1 : 0; }
    float FractionAt(Vector2 screenPoint) const;
    void ShowValue();

    Setting<float> _value{this, "value", 0};
    Setting<float> _minimum{this, "min", 0};
    Setting<float> _maximum{this, "max", 1};
    Setting<bool> _wholeNumbers{this, "wholeNumbers", false};
    Setting<bool> _isVertical{this, "vertical", false};
    Wired<Rect> _fill{this, "fill", Optional};
    Wired<Rect> _handle{this, "handle", Optional};

    float _gripOffset = 0; // from the handle's middle to the finger, so that the handle does not jump to the finger
};

} // namespace Engine
