#pragma once

#include "engine/layout/DataAsset.h"
#include "live/rules/LerpVector3.h"

struct SoflanTimeContainer;

// One of the seven lanes: where its notes are drawn, and where it can be touched.
class Lane : public DataAsset {
public:
    // Whether its notes follow the chart's changes of speed. Those of the two turntables do not.
    Setting<bool> Soflanable{this, "Soflanable", true};
    Setting<LerpVector3> Position{this, "Position"};
    Setting<LerpVector3> Scale{this, "Scale"};
    // Which of the panned players sounds its hits.
    Setting<int> SoundIndex{this, "SoundIndex"};
    // In shares of the play area's width. The two ends count from the centre.
    Setting<float> MinX{this, "MinX"};
    Setting<float> CenterX{this, "CenterX"};
    Setting<float> MaxX{this, "MaxX"};

    // How far up the lane a note is drawn: 0 at the judgement line, 1 where it comes into view.
    float GetRate(const SoflanTimeContainer& clock, const SoflanTimeContainer& note) const;
    // Whether a touch at this point of the play area hits the lane, at whatever height.
    bool IsTarget(Vector2 position) const;
};
