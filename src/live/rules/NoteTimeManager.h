#pragma once

#include <vector>

// Converts the live's clock to scroll time, by which notes move. Charts can make scroll time run faster, stop or run
// backwards. Both times are in seconds and begin at 0. At first they run equally fast.
class NoteTimeManager {
public:
    // From `tick` on, scroll time runs `multiplier` times as fast as the clock. Ticks must be added in ascending order.
    void Add(float tick, float multiplier);
    // Removes the changes after the last return to normal speed, so that the speed is normal at the end.
    void Trim();

    // The scroll time when the clock shows `tick`. 0 if `tick` is negative.
    float GetTime(float tick) const;
    // The time on the clock at which the last halt or backward movement before `tick` began. 0 when there was none.
    float GetLastMinus(float tick) const;

private:
    struct Data {
        float Tick;
        float Multiplier;
        float TotalTime;

        float GetTime(float tick) const { return TotalTime + (tick - Tick) * Multiplier; }
    };

    std::vector<Data> _segments{{0, 1, 0}};
};

// A moment of the live: `Time` by the clock, SoflanTime in scroll time.
struct SoflanTimeContainer {
    float Time = 0;
    float SoflanTime = 0;

    void SetTime(float time, const NoteTimeManager& map)
    {
        Time = time;
        SoflanTime = map.GetTime(time);
    }
};
