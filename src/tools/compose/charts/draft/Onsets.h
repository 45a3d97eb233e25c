#pragma once

#include "tools/compose/score/Song.h"

namespace Compose {

// A moment of a song that the player can be asked to hit. It is the start of a note of a voice that the section names
// under `play`.
struct Onset {
    double Beat = 0;
    double Length = 0; // in beats
    double Seconds = 0;
    float Pitch = 0;
    const Voice* Source = nullptr;
    // How important the onset is for a chart. This depends on its place in the bar, the length and loudness of its
    // note, and the rank of the voice under `play`.
    double Weight = 0;

    bool IsScratch() const { return Source->Kind == "scratch"; }
};

// Returns the onsets in the order of time, only one for each moment. They point to the voices of the song.
std::vector<Onset> OnsetsOf(const Song& song);

} // namespace Compose
