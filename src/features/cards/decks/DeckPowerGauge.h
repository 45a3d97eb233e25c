#pragma once

#include "engine/canvas/Rect.h"
#include "shared/logic/DeckParameterDetail.h"

// Shows a deck's power as a bar, with one section for each source of the power.
class DeckPowerGauge : public Component {
public:
    // Position and text of each mark. Positions are fractions of the bar's length; a mark at 0 is not shown.
    using Marks = std::vector<std::pair<float, std::string>>;

    // Call this only once, because each call adds the marks again.
    void SetScales(float maxValue, const Marks& marks);
    void SetData(const Shared::Logic::DeckParameterDetail& detail);

private:
    float PartOfBar(int power) const;

    Wired<Rect[]> _paramGauges{this, "_paramGauges"};
    Wired<Rect> _gaugeScaleBase{this, "_gaugeScaleBase"};
    float _gaugeMaxValue = 0;
};
