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
    // Indexed by LiveDropRewardPlayType. Null for the types whose items do not show the score rank when they lie face
    // up.
    Wired<RankIcon[]> _rankIcons{this, "_rankIcons"};
    bool _isSpecial = false;
};
