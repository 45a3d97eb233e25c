#pragma once

#include "engine/widgets/Button.h"
#include "framework/ui/Spinner.h"

// A setting with a number, and a button that resets it to its default.
class OptionSpinnerItem : public Component {
public:
    void Initialize(float defaultValue);

    // If the setting is a percentage, Value() and SetValue() use a fraction: 0.5 for 50%. IntValue() returns 50.
    float Value() const { return _spinner->Value() / Factor(); }
    void SetValue(float value) { _spinner->SetValue(value * Factor()); }
    int IntValue() const { return _spinner->IntValue(); }

private:
    float Factor() const { return _isPercentage ? 100 : 1; }

    Setting<bool> _isPercentage{this, "_isPercentage"};
    Wired<Orvel::UI::Spinner> _spinner{this, "_spinner"};
    Wired<Button> _resetButton{this, "_resetButton"};
};
