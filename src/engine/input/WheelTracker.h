#pragma once

#include "engine/math/Vector2.h"

namespace Engine {

// What the mouse wheel or trackpad did in one frame. `begins` is true when a new push begins in this frame. A push is
// one swipe on a trackpad, or one quick turn of a wheel.
struct WheelTurn {
    Vector2 notches; // along one axis; y is positive away from the player, x to the right
    bool begins = false;
};

// Turns what mouse wheels and trackpads send into what a hand could do on a mouse wheel.
//
// Two fingers on a trackpad send a notch for every ten pixels that they move, often more than a hundred a second. On
// some systems the notches go on after the fingers have lifted. So notches that come faster than any hand turns a wheel
// count only in part. WheelTurn::begins tells where one push ends and the next begins.
class WheelTracker {
public:
    void Turn(Vector2 notches) { _arriving += notches; }

    // Returns the turn for the frame that begins now.
    WheelTurn TakeFrame(float realSeconds);

private:
    static constexpr float MostAtOnce = 3;

    bool Begins(Vector2 notches);
    bool ChangesAxis();

    Vector2 _arriving;
    float _atRest = 0;             // seconds since the last notch
    float _allowance = MostAtOnce; // notches that a hand could have turned by now
    float _speed = 0;              // notches a second, averaged over the last moments

    // The current push:
    Vector2 _pushNotches;
    int _axis = 1;
    float _topSpeed = 0;
    float _lowestSpeed = 0; // the lowest speed since the top speed
};

} // namespace Engine
