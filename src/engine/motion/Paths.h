#pragma once

// Motions that do not go straight. Play them with Animate(owner, …), or put them into a sequence.

#include "engine/motion/Animated.h"
#include "engine/motion/Motion.h"

namespace Engine {

// How hard and how fast something shakes.
struct Shaking {
    Vector3 strength; // the largest offset on each axis
    float seconds = 0;
    int perSecond = 10; // changes of direction; there are at least 2 in the whole shake
    // How far a new direction may differ from the opposite of the last one, in degrees. The difference is random.
    float randomness = 90;
    bool fadesOut = true;
};

// Shakes a position or a scale, and ends with the value with which it began.
Motion Shake(AnimatedValue<Vector3> property, Shaking shaking, TweenOptions options = {});

// Moves straight to `end`, in the given number of hops, each of this height.
Motion Jump(AnimatedValue<Vector3> position, Vector3 end, float height, int hops, float seconds,
            TweenOptions options = {});

} // namespace Engine
