#pragma once

#include <vector>

// Where in the bars a time lies.
class MeasureClock {
public:
    // When the bars begin, in their order.
    const std::vector<float>& MeasureTimeList() const { return _measureTimes; }
    void SetMeasureTimeList(std::vector<float> times);

    int MeasureIndex() const { return _measureIndex; }
    // From 0 to 1 through the present bar.
    float MeasurePosition() const { return _measurePosition; }
    // 0 before the first bar line.
    float MeasureIndexAndPosition() const { return _measurePosition + static_cast<float>(_measureIndex); }
    // In seconds. The last bar counts as long as the one before it.
    float MeasureLength() const;

    // The time may also have gone back.
    void UpdateMeasurePosition(float time);

private:
    std::vector<float> _measureTimes;
    int _measureIndex = 0;
    float _measurePosition = 0;
};
