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

// Returns the charts of these songs in the order of their table, with the player's results. In the DJ simulator, songs
// without charts are offered too: each gets an empty chart, and these come last.
std::vector<ChartItem> OfferedCharts(const MusicOffer& offer);
