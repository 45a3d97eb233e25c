#pragma once

#include "tools/compose/score/Song.h"

namespace Compose {

// A moment at which the player can be asked to hit something, because a note starts there. Only the voices in the
// section's `play` line count.
struct Onset {
    double Beat = 0;
    double Length = 0; // in beats
    double Seconds = 0;
    float Pitch = 0;
    const Voice* Source = nullptr;
    // How important the onset is for a chart. Notes on strong beats, long notes and loud notes weigh more, and so do
    // the voices that the section's `play` line names first.
    double Weight = 0;

    bool IsScratch() const { return Source->Kind == "scratch"; }
};

// Returns the onsets sorted by time, with at most one for each moment. They point to the voices of the song.
std::vector<Onset> OnsetsOf(const Song& song);

} // namespace Compose
