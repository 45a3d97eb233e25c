#pragma once

#include "engine/canvas/Rect.h"
#include "shared/logic/DeckParameterDetail.h"

// A deck's power as a bar, with a stretch for each of its sources.
class DeckPowerGauge : public Component {
public:
    // A position is a part of the bar's length; a mark at 0 is left out.
    using Marks = std::vector<std::pair<float, std::string>>;

    // Call it once.
    void SetScales(float maxValue, const Marks& marks);
    void SetData(const Shared::Logic::DeckParameterDetail& detail);

private:
    float PartOfBar(int power) const;

    Wired<Rect[]> _paramGauges{this, "_paramGauges"};
    Wired<Rect> _gaugeScaleBase{this, "_gaugeScaleBase"};
    float _gaugeMaxValue = 0;
};
