#include "app/header/VoltageGauge.h"

REGISTER_COMPONENT(VoltageGauge);

void VoltageGauge::SetValue(int staminaValue)
{
    for (int index = 0; index < _gaugeBits.Count(); ++index)
        _gaugeBits[index]->SetActive(index < staminaValue);
}
