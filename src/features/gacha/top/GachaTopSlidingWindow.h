#pragma once

#include "ui/scrolling/SlidingWindow.h"

class GachaBonusGauge;
class GachaTopRouletteView;
struct GachaMaster;

namespace Shared::Services {
struct GachaStatus;
}

// Shows what the player has achieved in a gacha so far: the two bonus gauges, and the effects won at the roulette.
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
