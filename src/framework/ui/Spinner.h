#pragma once

#include "engine/scene/Component.h"
#include "engine/streams/Property.h"

#include <string>
#include <vector>

namespace Engine {
class Button;
class Label;
} // namespace Engine

namespace Orvel::UI {

// A number between a minimum and a maximum, with buttons that add or subtract a step, or jump to one of the two bounds.
// Set the bounds before the value, because SetValue() clamps to the bounds of that moment.
class Spinner : public Component {
public:
    // Sends the current value on subscription, and then every new one.
    const Stream<float>& OnValueChanged() const { return _value; }

    float Value() const { return _value.Get(); }
    void SetValue(float value);
    int IntValue() const;
    // Unlike SetValue(), also accepts a value that is not between Min() and Max().
    void SetIntValue(int value) { _value.Set(static_cast<float>(value)); }

    float Min() const { return _min; }
    void SetMin(float min) { SetBound(_min, min); }
    float Max() const { return _max; }
    void SetMax(float max) { SetBound(_max, max); }

    // How much each button adds or subtracts. The first step belongs to the first add button and to the first subtract
    // button, and so on. A button without a step does nothing.
    const std::vector<float>& Steps() const { return _steps; }
    void SetSteps(std::vector<float> steps) { _steps = std::move(steps); }

    void SetFormat(std::string format);

    void OnSettingChanged(Field& field) override;

protected:
    void OnWake() override;

private:
    void SetBound(Setting<float>& bound, float value);
    float Clamped(float value) const;
    void ListenToSteps(const std::vector<Ref<Button>>& buttons, float direction);
    void Render();

    Property<float> _value;
    Setting<float> _firstValue{this, "_value"};
    Setting<float> _min{this, "_min"};
    Setting<float> _max{this, "_max"};
    Wired<Button> _minButton{this, "_minButton", Optional};
    Wired<Button> _maxButton{this, "_maxButton", Optional};
    Wired<Button[]> _addButtons{this, "_addButtons", Optional};
    Wired<Button[]> _subButtons{this, "_subButtons", Optional};
    Setting<std::vector<float>> _steps{this, "_steps"};
    Setting<std::string> _format{this, "_format", "{0}"};
    Setting<bool> _addSign{this, "_addSign"};
    Wired<Label> _valueText{this, "_valueText"};
    Setting<bool> _isRoundedValue{this, "_isRoundedValue"};
    Setting<int> _roundDigits{this, "_roundDigits"};
};

} // namespace Orvel::UI
