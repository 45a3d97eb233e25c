#pragma once

#include "core/Enum.h"
#include "engine/streams/Property.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

// A setting with a few entries, through which the player steps. After the last entry comes the first one again.
class OptionLoopSpinnerItem : public Component {
public:
    // `maxValue` is the number of entries. They are shown as numbers, beginning with 1.
    void Initialize(int currentValue, int maxValue);

    // Shows the members of the enumeration by their display names. Their values have to be 0, 1, 2 and so on.
    template <DescribedEnum Enumeration> void Initialize(Enumeration currentValue)
    {
        for (const Enumeration member : EnumValues<Enumeration>())
            _names.push_back(EnumText(member));
        Initialize(std::to_underlying(currentValue), static_cast<int>(_names.size()));
    }

    int Value() const { return _property.Get(); }
    void SetValue(int value) { _property.Set(value >= 0 && value < _count ? value : 0); }
    // Emits the current value at once, and then every change.
    const Stream<int>& OnValueChanged() const { return _property; }

private:
    void Turn(int step);

    Wired<Label> _label{this, "_label"};
    Wired<Button> _decrementButton{this, "_decrementButton"};
    Wired<Button> _incrementButton{this, "_incrementButton"};
    Property<int> _property;
    int _count = 0;
    std::vector<std::string> _names;
};
