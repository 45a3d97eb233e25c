#pragma once

#include "tools/compose/dsp/Units.h"

namespace Compose {

// Added to the stored values of filters. Without it, silence would decay to denormal numbers, and these make the
// processor very slow.
inline constexpr float NoiseFloor = 1e-18f;

// A state variable filter with two poles. It stays stable while its frequency changes. Each call takes the next sample,
// so call only one of the functions for each sample.
class Filter {
public:
    Filter() = default;
    Filter(float hertz, float quality) { Tune(hertz, quality); }

    void Tune(float hertz, float quality)
    {
        const float slope = std::tan(HalfTurn * std::min(hertz, SampleRate * 0.47f) / SampleRate);
        _damping = 1 / quality;
        _weights[0] = 1 / (1 + slope * (slope + _damping));
        _weights[1] = slope * _weights[0];
        _weights[2] = slope * _weights[1];
    }

    float LowPass(float input) { return Run(input).Low; }
    // The frequency at the centre passes unchanged.
    float BandPass(float input) { return Run(input).Band; }
    float HighPass(float input)
    {
        const auto [low, band] = Run(input);
        return input - band - low;
    }
    float Bell(float input, float gain) { return input + (gain - 1) * BandPass(input); }

private:
    struct Outputs {
        float Low;
        float Band;
    };

    Outputs Run(float input)
    {
        const float difference = input + NoiseFloor - _lowState;
        const float band = _weights[0] * _bandState + _weights[1] * difference;
        const float low = _lowState + _weights[1] * _bandState + _weights[2] * difference;
        _bandState = 2 * band - _bandState + NoiseFloor;
        _lowState = 2 * low - _lowState;
        return {low, _damping * band};
    }

    std::array<float, 3> _weights{1, 0, 0};
    float _damping = 1;
    float _bandState = 0;
    float _lowState = 0;
};

// A low-pass with only one pole, which takes away 6 dB an octave.
class OnePole {
public:
    explicit OnePole(float hertz = SampleRate) { Tune(hertz); }

    void Tune(float hertz) { _memory = std::exp(-FullTurn * hertz / SampleRate); }
    float LowPass(float input) { return _output = input + NoiseFloor + _memory * (_output - input); }
    // Returns by how many frames the filter delays a tone of this frequency.
    float DelayAt(float hertz) const
    {
        const float angle = FullTurn * hertz / SampleRate;
        return std::atan2(_memory * std::sin(angle), 1 - _memory * std::cos(angle)) / angle;
    }

private:
    float _memory = 0;
    float _output = 0;
};

} // namespace Compose
