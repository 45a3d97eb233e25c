#pragma once

#include "engine/graphics/Shape.h"
#include "shared/services/LiveRecords.h"

class RankIcon;
class StockIcon;

// One drop. Its back shows the rank that has earned it.
class LiveResultItemCell : public Component {
public:
    static constexpr float AnimationDuration = 0.1f;

    void Render(const Shared::Services::LiveReward& reward, ScoreRank rank);
    // Turns it over.
    Task<> AnimateAsync();

private:
    Wired<Shape> _background{this, "_background"};
    Setting<std::vector<Color>> _backgroundColors{this, "_backgroundColors"}; // by ScoreRank
    Wired<RankIcon> _backRankIcon{this, "_backRankIcon"};
    Wired<StockIcon> _icon{this, "_icon"};
    Wired<Node> _specialFrame{this, "_specialFrame"};
    Wired<RankIcon[]> _rankIcons{this, "_rankIcons"}; // by what has earned it; not every kind has one
    bool _isSpecial = false;
};
