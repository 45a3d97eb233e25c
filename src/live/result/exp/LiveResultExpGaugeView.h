#pragma once

#include "engine/graphics/Shape.h"
#include "engine/text/Label.h"

class Gauge;
class ExpDiffModel;

// A level and its gauge at some moment of a gain.
class LiveResultExpGaugeView : public Component {
public:
    // `time` runs from 0, before the gain, to 1.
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
