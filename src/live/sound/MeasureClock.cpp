#include "live/sound/MeasureClock.h"

#include "core/Numbers.h"

void MeasureClock::SetMeasureTimeList(std::vector<float> times)
{
    _measureTimes = std::move(times);
    _measureIndex = 0;
}

float MeasureClock::MeasureLength() const
{
    if (_measureTimes.size() < 2)
        return 1;
    const std::size_t end = std::min<std::size_t>(_measureIndex + 1, _measureTimes.size() - 1);
    return _measureTimes[end] - _measureTimes[end - 1];
}

void MeasureClock::UpdateMeasurePosition(float time)
{
    const auto next = std::ranges::lower_bound(_measureTimes, time);
    _measureIndex = std::max(0, static_cast<int>(next - _measureTimes.begin()) - 1);
    if (_measureIndex + 1 < std::ssize(_measureTimes))
        _measurePosition = InverseLerp(_measureTimes[_measureIndex], _measureTimes[_measureIndex + 1], time);
}
