#pragma once

#include "engine/widgets/Button.h"
#include "framework/ui/Spinner.h"

// A number among the settings, with a button that brings its default back.
class OptionSpinnerItem : public Component {
public:
    void Initialize(float defaultValue);

    // A percentage is given and taken as a share: 0.5 shows as 50.
    float Value() const { return _spinner->Value() / Factor(); }
    void SetValue(float value) { _spinner->SetValue(value * Factor()); }
    int IntValue() const { return _spinner->IntValue(); }

private:
    float Factor() const { return _isPercentage ? 100 : 1; }

    Setting<bool> _isPercentage{this, "_isPercentage"};
    Wired<Orvel::UI::Spinner> _spinner{this, "_spinner"};
    Wired<Button> _resetButton{this, "_resetButton"};
};
