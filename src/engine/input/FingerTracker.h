#pragma once

#include "engine/input/Touch.h"

#include <cstdint>
#include <vector>

namespace Engine {

// Turns the system's stream of downs, moves and ups into one record per finger and frame.
class FingerTracker {
public:
    static constexpr int MaxFingers = 10;

    // `source` is any number that tells this finger from the others that are down. An eleventh finger is ignored.
    void Down(std::int64_t source, Vector2 point, Key key = Key::None);
    void Move(std::int64_t source, Vector2 point);
    void Up(std::int64_t source, Vector2 point);
    void CancelAll();

    // The records of the frame that begins, by id. Fingers that have come since the last one may have to wait for the
    // next.
    std::vector<Touch> TakeFrame(float realSeconds, bool newOnesWait = false);

private:
    static constexpr int NoId = -1;

    struct Finger {
        std::int64_t source;
        Vector2 recorded; // where the last record showed it, or where it went down
        Vector2 position;
        Key key;
        bool isNew = true;
        int id = NoId;
        bool lifted = false;
        bool cancelled = false;
    };

    Finger* FindDown(std::int64_t source);
    bool TryBegin(Finger& finger);

    std::vector<Finger> _fingers; // in the order in which they went down
};

} // namespace Engine
