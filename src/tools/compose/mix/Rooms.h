#pragma once

#include "tools/compose/dsp/Stereo.h"

// The spaces that all voices of a song share. They give back only what comes back, without the dry sound.
namespace Compose {

struct Room {
    float Seconds;      // until it has faded by 60 dB
    float Size;         // 1 is a hall
    float DampingHertz; // above this it fades faster
    float FirstReflectionSeconds;
};

Stereo Reverberate(const Stereo& input, const Room& room);

// From side to side, duller each time.
Stereo Echo(const Stereo& input, double seconds, float feedback);

} // namespace Compose
