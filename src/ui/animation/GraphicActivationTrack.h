#pragma once

#include "engine/motion/timelines/TimelineTrack.h"

// A timeline track that enables a graphic of the interface while the time is inside one of the track's clips, and
// disables it at all other times.
class GraphicActivationTrack final : public TimelineTrack {
private:
    void Mix(Node& bound, const TimelineMoment& moment) override;
};
