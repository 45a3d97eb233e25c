#pragma once

#include <vector>

// Converts a time of the music to a bar and a position within this bar.
class MeasureClock {
public:
    // The times at which the bars begin, in ascending order.
    const std::vector<float>& MeasureTimeList() const { return _measureTimes; }
    void SetMeasureTimeList(std::vector<float> times);

    int MeasureIndex() const { return _measureIndex; }
    // How much of the current bar has passed, from 0 to 1.
    float MeasurePosition() const { return _measurePosition; }
    // The current position in bars: 2.5 is the middle of the third bar. 0 before the first bar line.
    float MeasureIndexAndPosition() const { return _measurePosition + static_cast<float>(_measureIndex); }
    // The length of the current bar in seconds. The last bar is taken to be as long as the one before it.
    float MeasureLength() const;

    // `time` may also be earlier than in the last call.
    void UpdateMeasurePosition(float time);

private:
    std::vector<float> _measureTimes;
    int _measureIndex = 0;
    float _measurePosition = 0;
};
