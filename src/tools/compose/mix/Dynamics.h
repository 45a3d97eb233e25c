#pragma once

#include "tools/compose/dsp/Stereo.h"

// What makes the loud softer.
namespace Compose {

// Bends the wave as an overdriven amplifier does, measured against its own peak. `amount` is about 0 to 2.
void Saturate(Stereo& sound, float amount);

// Rounds off the peaks that stand further above the sound's mean than so many decibels.
void RoundPeaks(Stereo& sound, float crestDecibels);

struct Compression {
    float ThresholdDecibels;
    float Ratio;
    float AttackMs;
    float ReleaseMs;
};
void Compress(Stereo& sound, const Compression& compression);

// Keeps the true peak below a ceiling, by looking ahead.
void Limit(Stereo& sound, float ceilingDecibels);

} // namespace Compose
