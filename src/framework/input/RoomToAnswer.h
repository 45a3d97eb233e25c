#pragma once

#include "engine/tasks/Task.h"
#include "framework/input/InputBlockController.h"

// Lets the player answer while something has its turn. Others may have begun something that blocks input and then waits
// for that very turn, so the question would lie under their block for ever. While one of these lives, nobody's block
// keeps the player from answering whatever popup is shown; a block that is no longer than its opening is let be. In the
// end the blocks come back.
class RoomToAnswer {
public:
    RoomToAnswer();
    RoomToAnswer(const RoomToAnswer&) = delete;
    ~RoomToAnswer() { --_count; }

    static bool Exists() { return _count > 0; }
    // Until nothing is asked and input is free, for while it is blocked a call may still be lost, also once more after an
    // answer. What must not run under such a question, or cover it, begins after this.
    static Task<> EndOfQuestions(Owner* owner);

private:
    void Look();

    static inline int _count = 0;

    // Those that have appeared since, and stand.
    std::vector<Ref<Component>> _popups;
    double _lastFree;
    std::vector<InputBlockController::ReblockObject> _othersBlocks;
    Owner _owner;
};
