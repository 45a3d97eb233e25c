#pragma once

#include "engine/audio/AudioFormat.h"

#include <span>

namespace Engine {

class TwoPoleFilter {
public:
    enum class Pass { Low, High };

    explicit TwoPoleFilter(Pass pass) : _pass(pass) {}

    // `frequency` is the cutoff on a logarithmic scale: 0 is 24 Hz, 1 is 24 kHz. Values above 0.99 count as 0.99.
    void Tune(float frequency, float quality);
    void Process(std::span<StereoSample> samples);

    static float FrequencyOf(float hertz);

private:
    Pass _pass;
    float _gain = 1;
    float _feedback1 = 0;
    float _feedback2 = 0;
    StereoSample _state1;
    StereoSample _state2;
};

} // namespace Engine
