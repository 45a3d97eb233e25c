#pragma once

#include "tools/compose/dsp/Stereo.h"

// Reverb and echo, which all voices of a song share. The functions return only the reverb or echo, without the original
// sound.
namespace Compose {

struct Room {
    float Seconds;      // how long the reverb takes to fade by 60 dB
    float Size;         // how large the room is; a hall has the size 1
    float DampingHertz; // above this frequency, the reverb fades faster
    float FirstReflectionSeconds;
};

Stereo Reverberate(const Stereo& input, const Room& room);

// Repeats the sound on alternating sides, duller each time.
Stereo Echo(const Stereo& input, double seconds, float feedback);

} // namespace Compose
