#pragma once

#include "engine/graphics/Shape.h"
#include "engine/text/Label.h"

class Gauge;
class ExpDiffModel;

// Shows a level and its gauge at one moment while experience is being added.
class LiveResultExpGaugeView : public Component {
public:
    // `time` runs from 0 (before the gain) to 1 (after it).
    void SetData(const ExpDiffModel& data, float time);
    void SetColor(Color color) { _gaugeBar->SetFill(color); }

private:
    Wired<Label> _level{this, "_level", Optional};
    Wired<Label> _currentValue{this, "_currentValue", Optional};
    Wired<Label> _nextLevelExp{this, "_nextLevelExp", Optional};
    Wired<Node> _max{this, "_max", Optional};
    Wired<Gauge> _gauge{this, "_gauge"};
    Wired<Shape> _gaugeBar{this, "_gaugeBar"};
};
