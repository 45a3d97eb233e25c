#pragma once

#include "engine/audio/AudioFormat.h"

#include <cmath>
#include <numbers>

namespace Compose {

// A number of frames. A frame consists of one sample for the left side and one for the right.
using Frame = long;

inline constexpr float HalfTurn = std::numbers::pi_v<float>;
inline constexpr float FullTurn = 2 * HalfTurn;
// Envelopes, filters and pitch usually change slowly. Then they are only calculated once in this number of frames.
inline constexpr Frame ControlFrames = 16;
inline constexpr float ControlSeconds = static_cast<float>(ControlFrames) / SampleRate;

inline Frame ToFrames(double seconds)
{
    return std::lround(seconds * SampleRate);
}

inline float ToSeconds(Frame frames)
{
    return static_cast<float>(frames) / SampleRate;
}

inline float FromDecibels(float decibels)
{
    return std::pow(10.0f, decibels / 20);
}

inline float ToDecibels(float gain)
{
    return 20 * std::log10(std::max(gain, 1e-9f));
}

// Pitches count semitones; 60 is the middle C.
inline float ToHertz(float pitch)
{
    return 440 * std::exp2((pitch - 69) / 12);
}

// Falls from 1 towards 0. When `lifetime` has passed, 37 % are left.
inline float Decay(float time, float lifetime)
{
    return std::exp(-time / lifetime);
}

inline float FadeIn(float time, float length)
{
    return std::clamp(time / length, 0.0f, 1.0f);
}

// Moves the phase of a wave on by one sample, and returns the new phase. A phase is a place within one period of the
// wave, from 0 to 1.
inline float Advance(float& phase, float hertz)
{
    phase += hertz / SampleRate;
    return phase -= std::floor(phase);
}

} // namespace Compose
