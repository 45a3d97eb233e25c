#include "features/cards/decks/DeckPowerGauge.h"

#include "core/Numbers.h"
#include "engine/layout/CloneShown.h"
#include "engine/layout/Layouts.h"
#include "engine/text/Label.h"

REGISTER_COMPONENT(DeckPowerGauge);

void DeckPowerGauge::SetScales(float maxValue, const Marks& marks)
{
    _gaugeMaxValue = maxValue;
    for (const auto& [position, label] : marks) {
        if (position == 0 || maxValue <= 0)
            continue;
        const Ref<Node> mark = CloneShown(_gaugeScaleBase->GetNode());
        mark->GetRect()->SetAnchors({position, 0.5f}, {position, 0.5f});
        mark->Find<Label>(WithInactive)->SetText(label);
    }
}

void DeckPowerGauge::SetData(const Shared::Logic::DeckParameterDetail& detail)
{
    int sum = 0;
    for (std::size_t index = 0; index < std::min(_paramGauges.size(), detail.Details.size()); ++index) {
        const int before = std::exchange(sum, sum + detail.Details[index]);
        _paramGauges[index]->SetAnchors({PartOfBar(before), 0}, {PartOfBar(sum), 1});
    }
}

float DeckPowerGauge::PartOfBar(int power) const
{
    return _gaugeMaxValue > 0 ? Clamp(static_cast<float>(power) / _gaugeMaxValue, 0.f, 1.f) : 0;
}
