#pragma once

#include "tools/compose/score/Song.h"

namespace Compose {

// The loudness of one section of a song, and how clearly its tune can be heard.
struct SectionBalance {
    std::string Name;
    float Loudness = 0; // in LUFS, after mastering
    // How far the tune stands out from everything else. Voices that double the tune count as part of it. TuneAbove is
    // the median in decibels. Masked is the share of the tune's time, from 0 to 1, in which it stands out by less than
    // 3 dB.
    float TuneAbove = 0;
    float Masked = 0;
};

// Measures how loud each section of a song is, and how clearly its tune can be heard. The tune is the first voice in
// the section's `play` line. Sections without such a line are left out.
std::vector<SectionBalance> BalanceOf(const Song& song);

} // namespace Compose
