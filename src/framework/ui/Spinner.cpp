#include "framework/ui/Spinner.h"

#include "core/Numbers.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

#include <cmath>
#include <stdexcept>

REGISTER_COMPONENT(Orvel::UI::Spinner);

namespace Orvel::UI {
namespace {

constexpr int MostDigits = 15;

// Rounds to `digits` decimal places. Halves are rounded to the even neighbour, so 2.5 becomes 2.
float RoundTo(float value, int digits)
{
    if (digits < 0 || digits > MostDigits)
        throw std::invalid_argument(
            fmt::format("A spinner cannot round to {} digits, only to 0 to {}", digits, MostDigits));
    const double scale = std::pow(10.0, digits);
    return static_cast<float>(Round(value * scale) / scale);
}

void SetInteractable(const std::vector<Ref<Button>>& buttons, bool interactable)
{
    for (const Ref<Button>& button : buttons)
        if (button)
            button->SetInteractable(interactable);
}

} // namespace

void Spinner::SetValue(float value)
{
    _value.Set(Clamped(_isRoundedValue ? RoundTo(value, _roundDigits) : value));
}

int Spinner::IntValue() const
{
    return static_cast<int>(RoundTo(Value(), 0));
}

void Spinner::SetFormat(std::string format)
{
    _format = std::move(format);
    Render();
}

void Spinner::OnSettingChanged(Field& field)
{
    if (&field == &_firstValue)
        _value.Set(_firstValue);
}

void Spinner::OnWake()
{
    if (_minButton)
        _minButton->OnClick.Add(this, [this] { SetValue(_min); });
    if (_maxButton)
        _maxButton->OnClick.Add(this, [this] { SetValue(_max); });
    _value.Subscribe(this, [this](float) { Render(); });
    ListenToSteps(_addButtons, 1);
    ListenToSteps(_subButtons, -1);
}

void Spinner::SetBound(Setting<float>& bound, float value)
{
    if (std::exchange(*bound, value) == value)
        return;
    const float clamped = Clamped(Value());
    if (clamped != Value())
        _value.Set(clamped);
    else
        Render();
}

// Does not use std::clamp, because the minimum may be above the maximum for a moment, while both are being changed.
float Spinner::Clamped(float value) const
{
    return value < _min ? Min() : value > _max ? Max() : value;
}

void Spinner::ListenToSteps(const std::vector<Ref<Button>>& buttons, float direction)
{
    for (std::size_t position = 0; position < buttons.size(); ++position) {
        if (!buttons[position])
            continue;
        buttons[position]->OnClick.Add(this, [this, position, direction] {
            if (position < Steps().size())
                SetValue(Value() + direction * Steps()[position]);
        });
    }
}

void Spinner::Render()
{
    const bool canRise = Value() < _max;
    const bool canFall = _min < Value();
    SetInteractable({_maxButton}, canRise);
    SetInteractable(_addButtons, canRise);
    SetInteractable({_minButton}, canFall);
    SetInteractable(_subButtons, canFall);
    _valueText->SetFormat((_addSign && Value() > 0 ? "+" : "") + *_format, Value());
}

} // namespace Orvel::UI
