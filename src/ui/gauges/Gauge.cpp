#include "ui/gauges/Gauge.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(Gauge);

void Gauge::SetFillAmount(float amount)
{
    // `amount` may be NaN, when the caller has divided 0 by 0. The comparison is false for NaN, so the gauge is then
    // empty.
    _fillAmount = amount > 0 ? Clamp01(amount) : 0;
    _gaugeMain->SetActive(_fillAmount > 0);
    _gaugeMain->SetAnchorMax({_fillAmount, 1});
}
