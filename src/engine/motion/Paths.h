#pragma once

// Motions that do not go straight. Play them with Animate(owner, …), or put them into a sequence.

#include "engine/motion/Animated.h"
#include "engine/motion/Motion.h"

namespace Engine {

// How hard and how fast something shakes.
struct Shaking {
    Vector3 strength; // The furthest it goes on each axis.
    float seconds = 0;
    int perSecond = 10;    // Changes of direction; there are at least 2 in all.
    float randomness = 90; // By how many degrees each may be off the way back.
    bool fadesOut = true;
};

// Ends where it began. For a position or a scale.
Motion Shake(AnimatedValue<Vector3> property, Shaking shaking, TweenOptions options = {});

// Hops of that height on the straight way to the end.
Motion Jump(AnimatedValue<Vector3> position, Vector3 end, float height, int hops, float seconds,
            TweenOptions options = {});

} // namespace Engine
