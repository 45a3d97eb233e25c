#include "ui/gauges/Gauge.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(Gauge);

void Gauge::SetFillAmount(float amount)
{
    // Written so that 0 ÷ 0 shows as empty.
    _fillAmount = amount > 0 ? Clamp01(amount) : 0;
    _gaugeMain->SetActive(_fillAmount > 0);
    _gaugeMain->SetAnchorMax({_fillAmount, 1});
}
