#pragma once

#include "engine/input/Touch.h"

// The touches of the engine, converted for the live. Positions are in the play area (see PlayArea.h), and movements in
// inches per second. The phase Moved only appears in the frame in which a scratch begins.
class TouchInput {
public:
    // Indexed by finger id.
    using Touches = std::map<int, Touch>;

    const Touches& Current() const { return _touches; }
    // Reads the engine's touches for this frame. `time` is the current time of the live.
    void Update(float time);
    void Reset();

private:
    struct Scratch {
        Vector2 Motion;
        float Time;
    };

    bool IsScratch(const Touch& touch, const Touches& before, float time) const;

    Touches _touches;
    // The last scratch of each finger since it went down.
    std::map<int, Scratch> _scratches;
};
