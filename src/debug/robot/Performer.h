#pragma once

#include "debug/robot/Gesture.h"
#include "engine/input/Key.h"

// `Time` is the time in the song at which the input of the coming frame will be judged, in seconds. To make the robot
// play late, Robot::Style::LateMs is subtracted from it.
struct Moment {
    float Time;
    float FrameSeconds;

    // True in the frame that is nearest to `time`, and in all frames after it.
    bool HasReached(float time) const { return Time + FrameSeconds / 2 >= time; }
};

// Plays one gesture through the engine's RawInput. When it is destroyed, it lifts its finger or releases its key.
class Performer {
public:
    // Each gesture gets a finger of its own.
    static std::unique_ptr<Performer> ByTouch(Gesture gesture);
    // `heldKeys` holds the keys that are down at present. All gestures of a robot share it, so that no two press the
    // same key.
    static std::unique_ptr<Performer> ByKeys(Gesture gesture, std::set<Key>& heldKeys);

    virtual ~Performer() = default;

    // Call this before each frame. Returns false when the gesture was already over.
    virtual bool Act(Moment now) = 0;
};
