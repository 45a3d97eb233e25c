#pragma once

#include "core/Enum.h"
#include "engine/streams/Property.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

// One of a few entries, after the last of which comes the first again.
class OptionLoopSpinnerItem : public Component {
public:
    // The entries are shown by their numbers, from 1.
    void Initialize(int currentValue, int maxValue);

    // By their display names. The members have to count from 0.
    template <DescribedEnum Enumeration> void Initialize(Enumeration currentValue)
    {
        for (const Enumeration member : EnumValues<Enumeration>())
            _names.push_back(EnumText(member));
        Initialize(std::to_underlying(currentValue), static_cast<int>(_names.size()));
    }

    int Value() const { return _property.Get(); }
    // One that is no entry gives the first.
    void SetValue(int value) { _property.Set(value >= 0 && value < _count ? value : 0); }
    // The present value, then every change.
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
