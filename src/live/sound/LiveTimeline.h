#pragma once

#include "master/music/MusicMixMaster.h"
#include "shared/objects/ChartData.h"

class DJTransitionBase;
struct ChartMaster;

// The part of one song that is played in a live.
struct LiveSection {
    MusicMixMaster Mix;
    std::shared_ptr<Shared::Objects::ChartData> Chart;
    // The difference between the live's clock and the time of the song. It is added to a song time to get the clock
    // time.
    float Correction = 0;
    // The tempo of this song divided by the tempo of the previous song. ToClockTime() needs it, because the transition
    // into this section begins at the tempo of the previous song.
    float TempoRate = 1;
    // The transition into this section. Null for the first.
    std::shared_ptr<const DJTransitionBase> Transition;

    float ToClockTime(float songTime) const;
};

// All songs of a live, one after another on one clock. During the first song, the clock shows the time in this song.
// When the next songs follow, the clock runs on and does not start again. The timeline keeps the charts and sounds of
// the songs loaded.
class LiveTimeline {
public:
    // When there is only one song, `section` selects the part that is played. Throws when a song cannot be loaded.
    static Task<std::shared_ptr<LiveTimeline>> LoadAsync(std::vector<const ChartMaster*> charts,
                                                         ChartSectionType section);

    // Only Mix and Chart of each section need to be set. The rest is calculated here.
    explicit LiveTimeline(std::vector<LiveSection> sections);

    const std::vector<LiveSection>& Sections() const { return _sections; }
    const MusicMixMaster& FirstMix() const { return _sections.front().Mix; }
    // The length of all sections together, in seconds. It includes the fade-in before the first section.
    float TotalLength() const { return _totalLength; }

private:
    std::vector<LiveSection> _sections;
    float _totalLength = 0;
};
