#pragma once

#include "tools/compose/dsp/Units.h"

namespace Compose {

using Channel = std::vector<float>;

struct Stereo {
    explicit Stereo(Frame frames = 0) : Sides{Channel(frames), Channel(frames)} {}

    Frame Frames() const { return std::ssize(Sides[0]); }
    StereoSample At(Frame frame) const { return {Sides[0][frame], Sides[1][frame]}; }
    void Set(Frame frame, StereoSample sample)
    {
        Sides[0][frame] = sample.Left;
        Sides[1][frame] = sample.Right;
    }
    // Ignores frames outside the sound, because the last tones may ring on after its end.
    void Add(Frame frame, StereoSample sample)
    {
        if (frame >= 0 && frame < Frames())
            Set(frame, At(frame) + sample);
    }
    void Scale(Frame frame, float gain) { Set(frame, At(frame) * gain); }
    float PeakAt(Frame frame) const { return std::max(std::abs(Sides[0][frame]), std::abs(Sides[1][frame])); }

    void Add(const Stereo& other, float gain = 1);
    void Scale(float gain);
    // Never returns 0, so that callers can divide by it.
    float Peak() const;
    Stereo Part(Frame from, Frame to) const;
    void FadeOut(Frame length);

    std::array<Channel, 2> Sides;
};

// Returns the gains for a place between left (-1) and right (1). The sound has the same power in all places.
StereoSample Panned(float position);

} // namespace Compose
