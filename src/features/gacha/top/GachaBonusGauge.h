#pragma once

#include "engine/text/Label.h"

class Gauge;
struct GachaMaster;

// Shows how many cards the player has drawn so far, and how many it takes to get the bonus.
class GachaBonusGauge : public Component {
public:
    // Hides the gauge if `maxValue` is 0.
    void Render(int maxValue, int current);
    // Shows the texts of the gauge's two bonuses: the main bonus for a full gauge, and the sub bonus on the way there.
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
