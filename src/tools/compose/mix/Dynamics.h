#pragma once

#include "tools/compose/dsp/Stereo.h"

// Distortion, compression and limiting. These effects reduce the difference between the loud and the soft parts of a
// sound.
namespace Compose {

// Distorts a sound like an overdriven amplifier. `amount` is from 0 to about 2. The distortion is relative to the peak
// of the whole sound, so a soft sound is distorted as much as a loud one.
void Saturate(Stereo& sound, float amount);

// Rounds off the peaks, so that no peak is more than `crestDecibels` above the mean level of the sound.
void RoundPeaks(Stereo& sound, float crestDecibels);

struct Compression {
    float ThresholdDecibels;
    float Ratio;
    float AttackMs;
    float ReleaseMs;
};
void Compress(Stereo& sound, const Compression& compression);

// Keeps the peaks of a sound below a ceiling, including those between two samples. It looks ahead, and makes the sound
// softer before the peak comes.
void Limit(Stereo& sound, float ceilingDecibels);

} // namespace Compose
