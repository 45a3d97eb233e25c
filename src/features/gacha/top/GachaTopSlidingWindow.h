#pragma once

#include "ui/scrolling/SlidingWindow.h"

class GachaBonusGauge;
class GachaTopRouletteView;
struct GachaMaster;

namespace Shared::Services {
struct GachaStatus;
}

// What the draws so far have brought the player towards: two gauges, and the effects of a step gacha.
class GachaTopSlidingWindow : public SlidingWindow {
public:
    void UpdateData(const GachaMaster* gacha, const Shared::Services::GachaStatus& status);

protected:
    void OnStart() override;

private:
    Wired<Node> _gachaGauges{this, "_gachaGauges"};
    Wired<GachaBonusGauge> _bonusGauge{this, "_bonusGauge"};
    Wired<GachaBonusGauge> _selectableCardBonusGauge{this, "_selectableCardBonusGauge"};
    Wired<GachaTopRouletteView> _rouletteView{this, "_rouletteView"};
};
