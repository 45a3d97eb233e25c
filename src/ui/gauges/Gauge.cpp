#include "ui/gauges/Gauge.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(Gauge);

void Gauge::SetFillAmount(float amount)
{
    // Written so that 0 ÷ 0 shows as empty.
    _fillAmount = amount > 0 ? Clamp01(amount) : 0;
    _gaugeMain->SetActive(_fillAmount > 0);
    _gaugeMain->SetPivot({0, 0.5f});
    _gaugeMain->SetAnchors({0, 0}, {_fillAmount, 1});
    _gaugeMain->SetPosition({});
    _gaugeMain->SetSizeDelta({GetRect()->Height() * (1 - _fillAmount), 0});
}
