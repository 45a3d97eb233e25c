#pragma once

#include "engine/text/Label.h"

class Gauge;
class MileageRankIcon;

namespace Engine {
class ClipPlayer;
}

// Shows how many points the player still needs this month to reach the next rank.
class MileageNextRankGauge : public Component {
public:
    void SetData(int point);
    // Shows how many points were gained, while the gauge rises from `before` to `after`.
    void PlayGaugeAnimation(int before, int after);

private:
    Task<> CountUpAsync(int before, int after);

    Wired<MileageRankIcon> _nextRank{this, "_nextRank"};
    Wired<Gauge> _gauge{this, "_gauge"};
    Wired<Label> _remainNextPoint{this, "_remainNextPoint"};
    Wired<Node> _rankGauge{this, "_rankGauge"};
    Wired<Node> _rankMax{this, "_rankMax"};
    Wired<Label> _increaseAmountText{this, "_increaseAmountText"};
    Wired<ClipPlayer> _pointIncreaseAnimation{this, "_pointIncreaseAnimation"};
};
