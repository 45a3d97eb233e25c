#pragma once

#include "engine/audio/mixer/CueStream.h"

#include <array>
#include <vector>

namespace Engine {

// Changes the speed of a stream but not its pitch. It plays the samples as they are. Whenever their position has
// drifted too far from the one that the speed asks for, it fades over to a place nearby where the wave looks similar.
// At a ratio of 1 the stream passes unchanged.
class TimeStretcher {
public:
    static constexpr float SmallestRatio = 0.25f;
    static constexpr float LargestRatio = 4;

    TimeStretcher(CueStream stream, std::int64_t start);

    // The factor by which the sound becomes longer: 2 plays at half the speed.
    void SetRatio(float ratio);
    void Read(std::span<StereoSample> samples);

    // In samples of the stream, which pass faster or slower than those of the output.
    double Position() const;
    std::int64_t End() const { return _stream.End(); }

private:
    static constexpr int StepSamples = 512;
    // In samples, half a period of the lowest bass notes. Within this distance, a place can be found where the wave
    // matches.
    static constexpr int Reach = 384;
    // The samples between two steps at the highest speed, with `Reach` on either side.
    static constexpr int MostBuffered = static_cast<int>(StepSamples / SmallestRatio) + 2 * (Reach + StepSamples);

    void NextStep();
    void Buffer(std::int64_t end);
    std::int64_t FindMatch(std::int64_t around) const;
    float Likeness(std::int64_t candidate) const;
    const StereoSample* Buffered(std::int64_t place) const { return &_buffer[place - _bufferStart]; }

    CueStream _stream;
    std::vector<StereoSample> _buffer;
    std::int64_t _bufferStart;
    std::int64_t _continuation; // the position just after the samples of the last step

    float _ratio = 1;
    std::array<StereoSample, StepSamples> _step;
    int _stepRead = StepSamples;
    double _stepEnd; // the position that the speed asks for at the end of this step
    double _stepPace = 1;
};

} // namespace Engine
