#pragma once

#include "master/music/MusicMixMaster.h"
#include "shared/objects/ChartData.h"

class DJTransitionBase;
struct ChartMaster;

// The stretch of one song in a live.
struct LiveSection {
    MusicMixMaster Mix;
    std::shared_ptr<Shared::Objects::ChartData> Chart;
    // What takes a time of the song to the live's clock.
    float Correction = 0;
    // Its tempo over that of the section before, which still rules until this one's start.
    float TempoRate = 1;
    // Into this section; null for the first.
    std::shared_ptr<const DJTransitionBase> Transition;

    // From the song's time to the live's.
    float Convert(float time) const;
};

// The songs of a live, laid end to end on one clock, which is that of the first. It holds their charts and sounds.
class LiveTimeline {
public:
    // `section` is the part of a single song that is played. Throws when a song cannot be had.
    static Task<std::shared_ptr<LiveTimeline>> LoadAsync(std::vector<const ChartMaster*> charts,
                                                         ChartSectionType section);

    // Of each section it takes Mix and Chart, and works out the rest.
    explicit LiveTimeline(std::vector<LiveSection> sections);

    const std::vector<LiveSection>& Sections() const { return _sections; }
    const MusicMixMaster& FirstMix() const { return _sections.front().Mix; }
    // With the fade into the first section.
    float TotalLength() const { return _totalLength; }

private:
    std::vector<LiveSection> _sections;
    float _totalLength = 0;
};
