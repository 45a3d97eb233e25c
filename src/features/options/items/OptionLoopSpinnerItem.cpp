#include "features/options/items/OptionLoopSpinnerItem.h"

#include "framework/ui/OnPress.h"

REGISTER_COMPONENT(OptionLoopSpinnerItem);

void OptionLoopSpinnerItem::Initialize(int currentValue, int maxValue)
{
    _count = maxValue;
    SetValue(currentValue);
    OnPress(this, _decrementButton, [this] { Turn(-1); });
    OnPress(this, _incrementButton, [this] { Turn(1); });
    _property.Subscribe(
        this, [this](int value) { _label->SetText(_names.empty() ? std::to_string(value + 1) : _names[value]); });
}

void OptionLoopSpinnerItem::Turn(int step)
{
    if (_count > 0)
        SetValue((Value() + _count + step) % _count);
}
