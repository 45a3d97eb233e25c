#pragma once

#include "tools/compose/score/Song.h"

namespace Compose {

// What one hears of a section, in figures.
struct SectionBalance {
    std::string Name;
    float Loudness = 0; // in LUFS, as mastered
    // How far the tune, with what doubles it, stands out of everything else: the median in decibels, and the share of
    // its time in which that is less than 3 dB.
    float TuneAbove = 0;
    float Masked = 0;
};

// The tune is the first voice under `play`; sections without it are left out.
std::vector<SectionBalance> BalanceOf(const Song& song);

} // namespace Compose
