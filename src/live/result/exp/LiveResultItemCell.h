#pragma once

#include "engine/graphics/Shape.h"
#include "shared/services/LiveRecords.h"

class RankIcon;
class StockIcon;

// One item that the live has dropped. While the item lies face down, the cell shows the score rank for which the player
// got it.
class LiveResultItemCell : public Component {
public:
    static constexpr float AnimationDuration = 0.1f;

    void Render(const Shared::Services::LiveReward& reward, ScoreRank rank);
    // Turns the item face up.
    Task<> AnimateAsync();

private:
    Wired<Shape> _background{this, "_background"};
    Setting<std::vector<Color>> _backgroundColors{this, "_backgroundColors"}; // indexed by ScoreRank
    Wired<RankIcon> _backRankIcon{this, "_backRankIcon"};
    Wired<StockIcon> _icon{this, "_icon"};
    Wired<Node> _specialFrame{this, "_specialFrame"};
    // Items are turned over like cards, and the score rank is on their back. These icons also show the rank on the
    // front. Indexed by LiveDropRewardPlayType. Null for types without a rank on the front.
    Wired<RankIcon[]> _rankIcons{this, "_rankIcons"};
    bool _isSpecial = false;
};
