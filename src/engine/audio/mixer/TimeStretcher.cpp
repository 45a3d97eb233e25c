#include "engine/audio/mixer/TimeStretcher.h"

#include <algorithm>
#include <cmath>

namespace Engine {

TimeStretcher::TimeStretcher(CueStream stream, std::int64_t start)
    : _stream(std::move(stream)), _bufferStart(start), _continuation(start), _stepEnd(static_cast<double>(start))
{
    _buffer.reserve(MostBuffered);
}

void TimeStretcher::SetRatio(float ratio)
{
    _ratio = std::isnan(ratio) ? 1 : std::clamp(ratio, SmallestRatio, LargestRatio);
}

void TimeStretcher::Read(std::span<StereoSample> samples)
{
    while (!samples.empty()) {
        if (_stepRead == StepSamples)
            NextStep();
        const int count = std::min<int>(StepSamples - _stepRead, static_cast<int>(samples.size()));
        std::copy_n(&_step[_stepRead], count, samples.begin());
        _stepRead += count;
        samples = samples.subspan(count);
    }
}

double TimeStretcher::Position() const
{
    return _stepEnd - (StepSamples - _stepRead) * _stepPace;
}

void TimeStretcher::NextStep()
{
    const std::int64_t wanted = std::llround(_stepEnd);
    Buffer(std::max(wanted + Reach, _continuation) + StepSamples);

    std::int64_t next = _continuation;
    if (_ratio == 1)
        next = wanted; // at the original speed, Position() must match the sound exactly, because notes are timed by it
    else if (std::abs(wanted - _continuation) > Reach)
        next = FindMatch(wanted);

    const StereoSample* from = Buffered(_continuation);
    const StereoSample* to = Buffered(next);
    for (int i = 0; i < StepSamples; ++i)
        _step[i] = from[i] + (to[i] - from[i]) * ((i + 0.5f) / StepSamples);

    _continuation = next + StepSamples;
    _stepRead = 0;
    _stepPace = 1.0 / _ratio;
    _stepEnd += StepSamples * _stepPace;

    const std::int64_t unneeded = std::min(wanted - Reach, _continuation) - _bufferStart;
    if (unneeded > 0) {
        _buffer.erase(_buffer.begin(), _buffer.begin() + unneeded);
        _bufferStart += unneeded;
    }
}

void TimeStretcher::Buffer(std::int64_t end)
{
    const std::size_t buffered = _buffer.size();
    if (end - _bufferStart <= std::ssize(_buffer))
        return;
    _buffer.resize(end - _bufferStart);
    _stream.Read(std::span(_buffer).subspan(buffered));
}

std::int64_t TimeStretcher::FindMatch(std::int64_t around) const
{
    constexpr int CoarseStride = 8;
    const std::int64_t first = std::max(around - Reach, _bufferStart);
    const std::int64_t last = around + Reach;

    std::int64_t best = around;
    float bestLikeness = Likeness(around);
    const auto search = [&](std::int64_t from, std::int64_t to, int stride) {
        for (std::int64_t candidate = std::max(from, first); candidate <= std::min(to, last); candidate += stride) {
            if (const float likeness = Likeness(candidate); likeness > bestLikeness) {
                best = candidate;
                bestLikeness = likeness;
            }
        }
    };
    search(first, last, CoarseStride);
    search(best - CoarseStride, best + CoarseStride, 1);
    return best;
}

float TimeStretcher::Likeness(std::int64_t candidate) const
{
    constexpr int Stride = 4;
    const StereoSample* seamless = Buffered(_continuation);
    const StereoSample* other = Buffered(candidate);
    float correlation = 0;
    float energy = 1e-9f;
    for (int i = 0; i < StepSamples; i += Stride) {
        const float value = other[i].Left + other[i].Right;
        correlation += value * (seamless[i].Left + seamless[i].Right);
        energy += value * value;
    }
    return correlation / std::sqrt(energy);
}

} // namespace Engine
