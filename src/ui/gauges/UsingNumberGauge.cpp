#include "ui/gauges/UsingNumberGauge.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(UsingNumberGauge);

float UsingNumberGauge::FillAmount() const
{
    return InverseLerp(0, _gauageFill->Width(), _gaugeFillMask->Width());
}

void UsingNumberGauge::SetFillAmount(float amount)
{
    // `amount` may be NaN, when the caller has divided 0 by 0. The comparison is false for NaN, so the gauge is then
    // empty.
    _gaugeFillMask->SetSizeDelta(0, amount > 0 ? _gauageFill->Width() * Clamp01(amount) : 0);
}

void UsingNumberGauge::SetData(int usingNum, int neededNum, bool showProgress, int divisor)
{
    SetFillAmount(static_cast<float>(usingNum) / static_cast<float>(neededNum));
    const int remaining = neededNum - usingNum;
    if (showProgress)
        _number->SetText(fmt::format("{}/{}", usingNum, neededNum));
    else if (divisor == 1)
        _number->SetNumber(remaining);
    else
        _number->SetFormat("{0:2}", static_cast<float>(remaining) / static_cast<float>(divisor));
}
