#pragma once

// Motions that shake something or let it jump. Play them with Animate(owner, …), or put them into a sequence.

#include "engine/motion/Animated.h"
#include "engine/motion/Motion.h"

namespace Engine {

struct Shaking {
    Vector3 strength; // the largest offset on each axis
    float seconds = 0;
    int perSecond = 10; // movements a second, each in a new direction; the whole shake has at least 2
    // From one movement to the next, the direction turns by 180 degrees, plus or minus a random angle of up to
    // `randomness` degrees.
    float randomness = 90;
    bool fadesOut = true;
};

// Shakes a position or a scale, and ends with the value with which it began.
Motion Shake(AnimatedValue<Vector3> property, Shaking shaking, TweenOptions options = {});

// Moves to `end` in the given number of hops, and rises by `height` in each of them.
Motion Jump(AnimatedValue<Vector3> position, Vector3 end, float height, int hops, float seconds,
            TweenOptions options = {});

} // namespace Engine
