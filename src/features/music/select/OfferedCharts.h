#pragma once

#include "features/music/select/IMusicSelectModel.h"

enum class MusicSelectMode { Solo, Multi, DJSimulator };

// Which songs a list offers.
struct MusicOffer {
    MusicSelectMode Mode = MusicSelectMode::Solo;
    bool ShowLesson = true;
    // Only songs that may be streamed, whatever the player's options say.
    bool IsForceFairUseOnly = false;
};

// In the order of their table, with the player's results. For the DJ simulator, a song without charts is given an empty
// one, behind the others.
std::vector<ChartItem> OfferedCharts(const MusicOffer& offer);
