#pragma once

#include "engine/graphics/Image.h"
#include "live/ChartModel.h"

// The badge of a score rank, a technical rank or a combo rank. Without a rank it shows nothing.
class RankIcon : public Component {
public:
    void SetUp(std::optional<ScoreRank> rank, ScoreViewType type);
    // Shows the rank of the player's best result on the chart. `chart` may be null.
    void SetUp(const std::shared_ptr<ChartModel>& chart, ScoreViewType type)
    {
        SetUp(chart ? chart->GetScoreRank(type) : std::nullopt, type);
    }
    void SetUp(std::optional<ComboRank> rank, Shared::Objects::ClearRank clearRank);

private:
    using Pictures = std::vector<std::shared_ptr<Picture>>;

    void Show(std::optional<int> rank, const Pictures& letters, const Pictures& backgrounds);

    Wired<Image> _rankIconBaseImage{this, "_rankIconBaseImage", Optional};
    Wired<Image> _rankIconImage{this, "_rankIconImage"};
    Wired<Image> _shinyEffect{this, "_shinyEffect"};
    // Each of these lists is indexed by the value of the rank.
    Setting<Pictures> _scoreRankIconSprites{this, "_scoreRankIconSprites"};
    Setting<Pictures> _technicalScoreRankIconSprites{this, "_technicalScoreRankIconSprites"};
    Setting<Pictures> _scoreRankIconBaseSprites{this, "_scoreRankIconBaseSprites"};
    Setting<Pictures> _comboRankIconSprites{this, "_comboRankIconSprites"};
    Setting<Pictures> _comboRankIconBaseSprites{this, "_comboRankIconBaseSprites"};
    Setting<std::shared_ptr<Picture>> _assistSSSprite{this, "_assistSSSprite"};
    Setting<bool> _isShowBackground{this, "_isShowBackground", true};
};
