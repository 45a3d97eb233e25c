#pragma once

#include "debug/robot/Gesture.h"
#include "engine/input/Key.h"

// The moment of the song that the coming frame will be judged at.
struct Moment {
    float Time;
    float FrameSeconds;

    // True from the frame on that is nearest to that time.
    bool HasReached(float time) const { return Time + FrameSeconds / 2 >= time; }
};

// Carries one gesture out through the engine's raw input, and lets go when it is destroyed.
class Performer {
public:
    // With a finger of its own.
    static std::unique_ptr<Performer> ByTouch(Gesture gesture);
    // `heldKeys` is shared by all of a robot's gestures.
    static std::unique_ptr<Performer> ByKeys(Gesture gesture, std::set<Key>& heldKeys);

    virtual ~Performer() = default;

    // Before each frame. False when there is nothing left to do in it.
    virtual bool Act(Moment now) = 0;
};
