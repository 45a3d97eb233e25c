#pragma once

#include "engine/input/Key.h"
#include "engine/math/Vector2.h"

namespace Engine {

enum class TouchPhase { Began, Moved, Stationary, Ended, Cancelled };

// What one finger did in this frame. Points are screen pixels from bottom left.
struct Touch {
    int id = 0; // 0 to 9; the lowest that is free when the finger goes down
    Vector2 position;
    Vector2 movement;
    float seconds = 0; // real time since the last frame; 0 for a new finger
    TouchPhase phase = TouchPhase::Began;
    Key key = Key::None; // set when a key simulates this finger (RawInput::KeyFingerDown); widgets ignore such fingers

    bool IsOver() const { return phase == TouchPhase::Ended || phase == TouchPhase::Cancelled; }
};

} // namespace Engine
