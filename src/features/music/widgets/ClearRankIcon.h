#pragma once

#include "engine/graphics/Graphic.h"
#include "shared/objects/ClearInfo.h"

// Says in words how well a chart was cleared.
class ClearRankIcon : public Component {
public:
    void SetData(Shared::Objects::ClearRank rank);

private:
    Wired<Node[]> _clearRankObjects{this, "_clearRankObjects"}; // By ClearRank.
};

// A star for each difficulty of a song, whose colour says how well that was cleared.
class ClearRankStarsIcon : public Component {
public:
    void Show(int musicId);
    void Clear();

private:
    WiredList<Graphic> _clearRankStars{this, "_clearRankStars"};  // By ChartDifficulty.
    Setting<std::vector<Color>> _starColors{this, "_starColors"}; // By ClearRank.
};
