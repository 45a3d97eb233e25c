#pragma once

#include "tools/compose/score/Song.h"

namespace Compose {

// How loud one section is, and how clearly its tune is heard.
struct SectionBalance {
    std::string Name;
    float Loudness = 0; // in LUFS, after mastering
    // How far the tune, together with the voices that double it, stands out of all the rest. TuneAbove is the median in
    // decibels. Masked is the share of the tune's time, from 0 to 1, in which it stands out by less than 3 dB.
    float TuneAbove = 0;
    float Masked = 0;
};

// Measures the sections of a song. The tune of a section is the voice that it names first under `play`; sections
// without one are left out.
std::vector<SectionBalance> BalanceOf(const Song& song);

} // namespace Compose
