#pragma once

#include "engine/graphics/Image.h"
#include "shared/objects/ClearInfo.h"

// Says in words how well a chart was cleared.
class ClearRankIcon : public Component {
public:
    void SetData(Shared::Objects::ClearRank rank);

private:
    Wired<Node[]> _clearRankObjects{this, "_clearRankObjects"}; // By ClearRank.
};

// A star for each difficulty of a song, whose shape and colour say how well that was cleared.
class ClearRankStarsIcon : public Component {
public:
    void Show(int musicId);
    void Clear();

private:
    void ShowRank(Image& star, Shared::Objects::ClearRank rank);

    WiredList<Image> _clearRankStars{this, "_clearRankStars"}; // By ChartDifficulty.
    // By ClearRank.
    Setting<std::vector<std::shared_ptr<Picture>>> _starSprites{this, "_starSprites"};
    Setting<std::vector<Color>> _starColors{this, "_starColors"};
};
