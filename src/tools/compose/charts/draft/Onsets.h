#pragma once

#include "tools/compose/score/Song.h"

namespace Compose {

// A moment of a song that the player can be asked to hit: a note of a voice that its section names under `play`.
struct Onset {
    double Beat = 0;
    double Length = 0; // in beats
    double Seconds = 0;
    float Pitch = 0;
    const Voice* Source = nullptr;
    // How much it would be missed: by its place in the bar, its length and loudness, and the rank of its voice.
    double Weight = 0;

    bool IsScratch() const { return Source->Kind == "scratch"; }
};

// In the order of time, one for each moment. They point into the song.
std::vector<Onset> OnsetsOf(const Song& song);

} // namespace Compose
