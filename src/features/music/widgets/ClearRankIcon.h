#pragma once

#include "engine/graphics/Image.h"
#include "shared/objects/ClearInfo.h"

// Tells in words how well a chart was cleared, such as FULL COMBO.
class ClearRankIcon : public Component {
public:
    void SetData(Shared::Objects::ClearRank rank);

private:
    Wired<Node[]> _clearRankObjects{this, "_clearRankObjects"}; // indexed by ClearRank
};

// Shows a star for each difficulty of a song. Its shape and colour tell how well the player has cleared that chart.
class ClearRankStarsIcon : public Component {
public:
    void Show(int musicId);
    void Clear();

private:
    void ShowRank(Image& star, Shared::Objects::ClearRank rank);

    WiredList<Image> _clearRankStars{this, "_clearRankStars"}; // indexed by ChartDifficulty
    // The picture and the colour of a star for each ClearRank.
    Setting<std::vector<std::shared_ptr<Picture>>> _starSprites{this, "_starSprites"};
    Setting<std::vector<Color>> _starColors{this, "_starColors"};
};
