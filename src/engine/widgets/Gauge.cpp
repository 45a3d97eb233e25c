#include "engine/widgets/Gauge.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"

namespace Engine {

REGISTER_COMPONENT(Gauge);

void Gauge::SetValue(float value)
{
    // Written so that 0 ÷ 0 shows as empty.
    _value = value > 0 ? Clamp01(value) : 0;
    _bar->SetActive(_value > 0);
    _bar->SetPivot({0, 0.5f});
    _bar->SetAnchors({0, 0}, {_value, 1});
    _bar->SetPosition({});
    _bar->SetSizeDelta({GetRect()->Height() * (1 - _value), 0});
}

} // namespace Engine
