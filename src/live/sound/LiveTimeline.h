#pragma once

#include "master/music/MusicMixMaster.h"
#include "shared/objects/ChartData.h"

class DJTransitionBase;
struct ChartMaster;

// The part of one song that is played in a live.
struct LiveSection {
    MusicMixMaster Mix;
    std::shared_ptr<Shared::Objects::ChartData> Chart;
    // What must be added to a time of the song to get the time on the live's clock.
    float Correction = 0;
    // The song's tempo divided by the tempo of the section before. Until this section starts, the music still has the
    // old tempo.
    float TempoRate = 1;
    // The transition into this section. Null for the first.
    std::shared_ptr<const DJTransitionBase> Transition;

    // Converts a time of the song to a time on the live's clock.
    float Convert(float time) const;
};

// The songs of a live, one after another on the same clock, which starts out as the time of the first song. Keeps their
// charts and sounds loaded.
class LiveTimeline {
public:
    // `section` is the part to be played when there is only one song. Fails when a song cannot be loaded.
    static Task<std::shared_ptr<LiveTimeline>> LoadAsync(std::vector<const ChartMaster*> charts,
                                                         ChartSectionType section);

    // Only Mix and Chart of each section need to be set. The rest is calculated here.
    explicit LiveTimeline(std::vector<LiveSection> sections);

    const std::vector<LiveSection>& Sections() const { return _sections; }
    const MusicMixMaster& FirstMix() const { return _sections.front().Mix; }
    // In seconds, with the fade-in before the first section.
    float TotalLength() const { return _totalLength; }

private:
    std::vector<LiveSection> _sections;
    float _totalLength = 0;
};
