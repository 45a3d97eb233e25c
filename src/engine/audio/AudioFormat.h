#pragma once

#include <cstdint>

namespace Engine {

// The sample rate in Hz. All sound is stored and mixed at this rate. In stereo sound, a left and a right value together
// count as one sample, so a second always has 48,000 samples.
inline constexpr int SampleRate = 48'000;
inline constexpr int SamplesPerMs = SampleRate / 1000;

struct StereoSample {
    float Left = 0;
    float Right = 0;

    StereoSample& operator+=(StereoSample other)
    {
        Left += other.Left;
        Right += other.Right;
        return *this;
    }
    friend StereoSample operator+(StereoSample a, StereoSample b) { return {a.Left + b.Left, a.Right + b.Right}; }
    friend StereoSample operator-(StereoSample a, StereoSample b) { return {a.Left - b.Left, a.Right - b.Right}; }
    friend StereoSample operator*(StereoSample a, float gain) { return {a.Left * gain, a.Right * gain}; }
    bool operator==(const StereoSample&) const = default;
};

// Each cue belongs to one category, and each category has a volume. The numbers from 4 to 8 have no fixed use.
namespace SoundCategory {
inline constexpr int Music = 0;
inline constexpr int Interface = 1;
inline constexpr int Voice = 2;
inline constexpr int Hit = 3;
inline constexpr int Count = 9;
} // namespace SoundCategory

} // namespace Engine
