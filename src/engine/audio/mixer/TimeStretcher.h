#pragma once

#include "engine/audio/mixer/CueStream.h"

#include <array>
#include <vector>

namespace Engine {

// Changes the pace of a stream and keeps its pitch. It plays the samples as they are and, whenever that has
// drifted too far from where the pace wants it, fades over to a nearby place at which the wave looks alike.
// At a ratio of 1 the stream passes unchanged.
class TimeStretcher {
public:
    static constexpr float SmallestRatio = 0.25f;
    static constexpr float LargestRatio = 4;

    TimeStretcher(CueStream stream, std::int64_t start);

    // The factor on the length: 2 plays at half the pace.
    void SetRatio(float ratio);
    void Read(std::span<StereoSample> samples);

    // The place in the stream that has been reached.
    double Position() const;
    std::int64_t End() const { return _stream.End(); }

private:
    static constexpr int StepSamples = 512;
    // Half a period of the lowest bass notes: within this reach a matching place can be found.
    static constexpr int Reach = 384;
    // What lies between two steps at the quickest pace, with the reach around them.
    static constexpr int MostBuffered = static_cast<int>(StepSamples / SmallestRatio) + 2 * (Reach + StepSamples);

    void NextStep();
    void Buffer(std::int64_t end);
    std::int64_t FindMatch(std::int64_t around) const;
    float Likeness(std::int64_t candidate) const;
    const StereoSample* Buffered(std::int64_t place) const { return &_buffer[place - _bufferStart]; }

    CueStream _stream;
    std::vector<StereoSample> _buffer;
    std::int64_t _bufferStart;
    std::int64_t _continuation; // where the last step would go on without a seam

    float _ratio = 1;
    std::array<StereoSample, StepSamples> _step;
    int _stepRead = StepSamples;
    double _stepEnd; // the place that the pace asks for at the end of this step
    double _stepPace = 1;
};

} // namespace Engine
