#pragma once

#include "engine/input/Touch.h"

// The fingers as the live sees them: in the play area, and Moved only in the frame in which a scratch begins. Their
// movement is in inches a second.
class TouchInput {
public:
    // By finger id.
    using Touches = std::map<int, Touch>;

    const Touches& Current() const { return _touches; }
    // Takes over the engine's touches; `time` is the live's.
    void Update(float time);
    void Reset();

private:
    struct Scratch {
        Vector2 Motion;
        float Time;
    };

    bool IsScratch(const Touch& touch, const Touches& before, float time) const;

    Touches _touches;
    // Each finger's last, since it went down.
    std::map<int, Scratch> _scratches;
};
