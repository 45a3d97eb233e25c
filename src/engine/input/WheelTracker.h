#pragma once

#include "engine/math/Vector2.h"

namespace Engine {

// What a wheel has done in one frame.
struct WheelTurn {
    Vector2 notches; // along one axis; y is positive away from the player, x to the right
    bool begins = false;
};

// Makes what a hand on a wheel would do of all that wheels and trackpads send.
//
// Two fingers on a trackpad send a notch for every ten pixels of their way, often more than a hundred a second. On some
// machines that runs on when they have lifted. So what comes more quickly than any hand turns a wheel counts little,
// and it is told where one push ends and the next begins.
class WheelTracker {
public:
    void Turn(Vector2 notches) { _arriving += notches; }

    // For the frame that begins.
    WheelTurn TakeFrame(float realSeconds);

private:
    static constexpr float MostAtOnce = 3;

    bool Begins(Vector2 notches);
    bool TurnsAside();

    Vector2 _arriving;
    float _atRest = 0;             // seconds
    float _allowance = MostAtOnce; // notches that a hand could have turned by now
    float _speed = 0;              // notches a second, of late

    // Of the push that goes on:
    Vector2 _way;
    int _axis = 1;
    float _topSpeed = 0;
    float _ebb = 0; // the least speed since then
};

} // namespace Engine
