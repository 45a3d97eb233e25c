#pragma once

#include "engine/text/Label.h"

class Gauge;
struct GachaMaster;

// How many draws are still missing until a gacha gives something more.
class GachaBonusGauge : public Component {
public:
    // Without a maximum it hides.
    void Render(int maxValue, int current);
    // What is given on the way, and at the end.
    void RenderBalloons(const GachaMaster* gacha);

private:
    Wired<Gauge> _gauge{this, "_gauge"};
    Wired<Label> _bonusMaxValueText{this, "_bonusMaxValueText"};
    Wired<Label> _currentValueText{this, "_currentValueText"};
    Wired<Node> _BonusBalloon{this, "_BonusBalloon", Optional};
    Wired<Rect> _subBonusBalloon{this, "_subBonusBalloon", Optional};
    Wired<Label> _bonusBalloonText{this, "_bonusBalloonText", Optional};
    Wired<Label> _subBonusBalloonText{this, "_subBonusBalloonText", Optional};
    Wired<Label> _subBonusValueText{this, "_subBonusValueText", Optional};
};
