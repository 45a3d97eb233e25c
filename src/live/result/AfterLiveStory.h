#pragma once

#include "engine/tasks/Task.h"

#include <memory>

class LiveStartInfo;

// A short story with the characters who have just been on stage. If one is available, it plays when the player goes
// home from the results of a live.
class AfterLiveStory {
public:
    // The test fixtures set it to false, so that no story interrupts tests of other things.
    static inline bool IsSwitchedOn = true;

    // Returns true when a story was played; home is open by then. Returns false when there was none or when it failed,
    // and the caller has to open home itself.
    static Task<bool> PlayAsync(std::shared_ptr<LiveStartInfo> start);
};
