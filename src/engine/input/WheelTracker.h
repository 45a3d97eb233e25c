#pragma once

#include "engine/math/Vector2.h"

namespace Engine {

// What the mouse wheel or trackpad did in one frame. `begins` is true when a new push begins in this frame. A push is
// one swipe on a trackpad, one quick turn of a wheel, or a single notch of a slow turn.
struct WheelTurn {
    Vector2 notches; // x counts to the right, y away from the player; one of them is always 0
    bool begins = false;
};

// Makes trackpads behave like mouse wheels.
//
// Two fingers on a trackpad send a notch for every ten pixels that they move, often more than a hundred a second. On
// some systems the notches go on after the fingers have lifted. So notches count only in part when they come faster
// than a hand can turn a wheel.
class WheelTracker {
public:
    void Turn(Vector2 notches) { _arriving += notches; }

    // Call it at the start of each frame. Returns how the wheel was turned since the last call, which was `realSeconds`
    // ago.
    WheelTurn TakeFrame(float realSeconds);

private:
    static constexpr float MostAtOnce = 3;

    bool Begins(Vector2 notches);
    bool ChangesAxis();

    Vector2 _arriving;
    float _atRest = 0;             // seconds since the last notch
    float _allowance = MostAtOnce; // how many notches still count in full; each notch lowers it, and time raises it
    float _speed = 0;              // notches a second, averaged over the last moments

    // The current push, that is, the current swipe on a trackpad or turn of the wheel (see WheelTurn):
    Vector2 _pushNotches;
    int _axis = 1;
    float _topSpeed = 0;
    float _lowestSpeed = 0; // the lowest speed since _topSpeed was reached
};

} // namespace Engine
