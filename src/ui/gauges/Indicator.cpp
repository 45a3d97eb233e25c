#include "ui/gauges/Indicator.h"

#include "core/Numbers.h"
#include "engine/layout/Clone.h"
#include "engine/widgets/Toggle.h"
#include "engine/widgets/ToggleGroup.h"

REGISTER_COMPONENT(Indicator);

void Indicator::SetUp(int number)
{
    SetActive(number > 1);
    if (number <= 1)
        return;
    while (std::ssize(_indicators) < number)
        _indicators.emplace_back(Clone<Toggle>(_indicatorBase, GetNode()))->SetGroup(_toggleGroup);
    for (int index = 0; index < std::ssize(_indicators); ++index)
        _indicators[index]->SetActive(index < number);
    MoveTo(0);
}

void Indicator::MoveTo(int index)
{
    if (const Ref<Toggle> dot = At(_indicators, index); dot && dot->GetNode()->IsActive())
        dot->Set(true);
}
