#pragma once

#include <vector>

// The map from the live's clock to scroll time, by which a chart speeds its notes up, halts them or runs them
// backwards. It begins at time 0 with normal speed.
class NoteTimeManager {
public:
    // From `tick` on, notes move that many times as fast. Ticks come in their order.
    void Add(float tick, float multiplier);
    // Takes away what follows the last return to normal speed.
    void Trim();

    // 0 before the start.
    float GetTime(float tick) const;
    // When the last halt or rewind before this time began; 0 when there is none.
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

// A moment of the live, by the clock and in scroll time.
struct SoflanTimeContainer {
    float Time = 0;
    float SoflanTime = 0;

    void SetTime(float time, const NoteTimeManager& map)
    {
        Time = time;
        SoflanTime = map.GetTime(time);
    }
};
