#pragma once

#include "engine/graphics/Shape.h"
#include "engine/text/Label.h"

class Gauge;
class ExpDiffModel;

// Shows a level with its gauge. The gain of experience is animated by calling SetData() again and again.
class LiveResultExpGaugeView : public Component {
public:
    // `time` is the progress of the gain: 0 shows the old level, 1 the new one.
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
