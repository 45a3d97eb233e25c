#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "live/ChartModel.h"

class RankIcon;

// A chart's level, and the player's ranks on it once it has been cleared.
class ClearInfoView : public Component {
public:
    void UpdateData(const ChartModel& model, ScoreViewType scoreViewType);

private:
    Wired<Label> _level{this, "_level"};
    Wired<RankIcon> _scoreRankIcon{this, "_scoreRankIcon"};
    Wired<RankIcon> _comboRankIcon{this, "_comboRankIcon"};
    Wired<Node> _notClearedPanel{this, "_notClearedPanel", Optional};
    Wired<Image> _countStarIcon{this, "_countStarIcon", Optional};
    // Indexed by how often the chart has been cleared. The last picture is also used for all higher numbers.
    Setting<std::vector<std::shared_ptr<Picture>>> _countStars{this, "_countStars"};
};
