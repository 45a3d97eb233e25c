#pragma once

#include "engine/input/Touch.h"

#include <cstdint>
#include <vector>

namespace Engine {

// Collects the downs, moves and ups that the system reports, and turns them into one Touch per finger and frame.
class FingerTracker {
public:
    static constexpr int MaxFingers = 10;

    // `source` is any number that tells this finger from the others that are down. An eleventh finger is ignored.
    void Down(std::int64_t source, Vector2 point, Key key = Key::None);
    void Move(std::int64_t source, Vector2 point);
    void Up(std::int64_t source, Vector2 point);
    void CancelAll();

    // Returns the touches for the frame that begins now, sorted by id. With `newOnesWait`, leaves out the fingers that
    // have gone down since the last call; the next call returns them.
    std::vector<Touch> TakeFrame(float realSeconds, bool newOnesWait = false);

private:
    static constexpr int NoId = -1;

    struct Finger {
        std::int64_t source;
        // the position in the finger's latest Touch; until there is a Touch, the point where the finger went down
        Vector2 recorded;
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
