#pragma once

#include "engine/motion/timelines/TimelineTrack.h"

// A timeline track that enables a graphic of the interface only while one of its clips covers the time.
class GraphicActivationTrack final : public TimelineTrack {
private:
    void Mix(Node& bound, const TimelineMoment& moment) override;
};
