#pragma once

#include "tools/compose/dsp/Stereo.h"

// Effects that make the loud parts of a sound softer.
namespace Compose {

// Distorts a sound as an overdriven amplifier does. `amount` is from 0 to about 2. The effect is the same for a soft
// sound as for a loud one.
void Saturate(Stereo& sound, float amount);

// Rounds off the peaks, so that none is more than `crestDecibels` above the mean level of the sound.
void RoundPeaks(Stereo& sound, float crestDecibels);

struct Compression {
    float ThresholdDecibels;
    float Ratio;
    float AttackMs;
    float ReleaseMs;
};
void Compress(Stereo& sound, const Compression& compression);

// Keeps a sound below a ceiling, even between its samples. It looks ahead, so that the sound is already softer when a
// peak comes.
void Limit(Stereo& sound, float ceilingDecibels);

} // namespace Compose
