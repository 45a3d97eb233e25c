#pragma once

#include "features/music/select/IMusicSelectModel.h"

enum class MusicSelectMode { Solo, Multi, DJSimulator };

// Which songs a list offers.
struct MusicOffer {
    MusicSelectMode Mode = MusicSelectMode::Solo;
    bool ShowLesson = true;
    // Offers only songs that may be played in a broadcast, whatever the player has set in the options.
    bool IsForceFairUseOnly = false;
};

// Returns the charts that `offer` allows, in the order of the chart table, with the player's results. The DJ simulator
// also offers songs without charts: each of them gets an empty chart at the end of the list.
std::vector<ChartItem> OfferedCharts(const MusicOffer& offer);
