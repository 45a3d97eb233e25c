#include "tools/compose/dsp/Stereo.h"

namespace Compose {

void Stereo::Add(const Stereo& other, float gain)
{
    for (Frame frame = 0; frame < other.Frames(); ++frame)
        Add(frame, other.At(frame) * gain);
}

void Stereo::Scale(float gain)
{
    for (Channel& side : Sides)
        for (float& sample : side)
            sample *= gain;
}

float Stereo::Peak() const
{
    float peak = 1e-6f;
    for (Frame frame = 0; frame < Frames(); ++frame)
        peak = std::max(peak, PeakAt(frame));
    return peak;
}

Stereo Stereo::Part(Frame from, Frame to) const
{
    Stereo part(to - from);
    for (Frame frame = std::max(from, 0L); frame < std::min(to, Frames()); ++frame)
        part.Set(frame - from, At(frame));
    return part;
}

void Stereo::FadeOut(Frame length)
{
    length = std::min(length, Frames());
    for (Frame left = 0; left < length; ++left) {
        const float share = static_cast<float>(left) / length;
        Scale(Frames() - 1 - left, share * share);
    }
}

StereoSample Panned(float position)
{
    const float angle = (position + 1) * HalfTurn / 4;
    return {std::cos(angle), std::sin(angle)};
}

} // namespace Compose
