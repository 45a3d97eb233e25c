#pragma once

#include "engine/audio/mixer/CueStream.h"

#include <array>
#include <vector>

namespace Engine {

// Changes the speed of a stream but not its pitch. Pieces of the stream are played at their original speed. Whenever
// the position has drifted too far from where it should be at the wanted speed, the next piece begins near the wanted
// position, at a place where the wave looks similar, and is faded in. At a ratio of 1 the stream passes unchanged.
class TimeStretcher {
public:
    static constexpr float SmallestRatio = 0.25f;
    static constexpr float LargestRatio = 4;

    TimeStretcher(CueStream stream, std::int64_t start);

    // The factor by which the sound becomes longer: 2 plays at half the speed.
    void SetRatio(float ratio);
    void Read(std::span<StereoSample> samples);

    // The position in the stream, in samples of the stream. At a ratio of 2, it grows half as fast as the number of
    // output samples.
    double Position() const;
    std::int64_t End() const { return _stream.End(); }

private:
    static constexpr int StepSamples = 512;
    // How far from the wanted position the next piece may begin, in samples. This is half a period at 62 Hz, so a
    // place where the wave matches can be found for all but the lowest bass notes.
    static constexpr int Reach = 384;
    // The capacity of the buffer, in samples: how far one step moves on in the stream at the highest speed, plus what
    // FindMatch() reads on either side.
    static constexpr int MostBuffered = static_cast<int>(StepSamples / SmallestRatio) + 2 * (Reach + StepSamples);

    void NextStep();
    void Buffer(std::int64_t end);
    std::int64_t FindMatch(std::int64_t around) const;
    float Likeness(std::int64_t candidate) const;
    const StereoSample* Buffered(std::int64_t place) const { return &_buffer[place - _bufferStart]; }

    CueStream _stream;
    std::vector<StereoSample> _buffer;
    std::int64_t _bufferStart;
    std::int64_t _continuation; // the position in the stream at which the sound would go on seamlessly after `_step`

    float _ratio = 1;
    std::array<StereoSample, StepSamples> _step;
    int _stepRead = StepSamples;
    double _stepEnd; // the position in the stream that should be reached when `_step` has been played
    double _stepPace = 1;
};

} // namespace Engine
