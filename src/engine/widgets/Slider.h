#pragma once

#include "engine/streams/Event.h"
#include "engine/widgets/Selectable.h"

namespace Engine {

// A value between two ends. The fill grows over its parent and the handle travels along its own, from left to right,
// or upwards when it is vertical.
class Slider : public Selectable, public IDragHandler {
public:
    Event<float> OnChanged;

    float Value() const { return _value; }
    // Held between the ends and rounded where it takes whole numbers. Tells changes only.
    void Set(float value);
    void SetSilently(float value);
    // From 0 at the minimum to 1 at the maximum.
    float Fraction() const;

    float Minimum() const { return _minimum; }
    float Maximum() const { return _maximum; }
    // A value that lies outside moves in, and is told.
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

    float _gripOffset = 0; // a handle that is taken off centre does not jump
};

} // namespace Engine
