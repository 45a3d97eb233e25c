#pragma once

#include "engine/layout/DataAsset.h"
#include "live/rules/LerpVector3.h"

struct SoflanTimeContainer;

// One of the seven lanes: where its notes are drawn, and where players can touch it.
class Lane : public DataAsset {
public:
    // Whether the lane's notes follow the chart's changes of speed. False for the two outer lanes, which are the
    // turntables.
    Setting<bool> Soflanable{this, "Soflanable", true};
    Setting<LerpVector3> Position{this, "Position"};
    Setting<LerpVector3> Scale{this, "Scale"};
    // The index of the lane, counted from the left. LiveSEPlayer plays the hit sounds of the lane from the matching
    // direction.
    Setting<int> SoundIndex{this, "SoundIndex"};
    // The range in which touches hit the lane, as fractions of the play area's width. MinX and MaxX are relative to
    // CenterX.
    Setting<float> MinX{this, "MinX"};
    Setting<float> CenterX{this, "CenterX"};
    Setting<float> MaxX{this, "MaxX"};

    // The distance of a note from the judgement line: 0 on the line, 1 where notes come into view.
    float GetRate(const SoflanTimeContainer& clock, const SoflanTimeContainer& note) const;
    // Whether a touch at this point of the play area hits the lane. Only the x coordinate counts.
    bool IsTarget(Vector2 position) const;
};
