#pragma once

#include "engine/tasks/Task.h"

#include <memory>

class LiveStartInfo;

// A short story with the characters who have just been on stage. It plays when the player goes home from the results of
// a live, if there is one for these characters.
class AfterLiveStory {
public:
    // Set to false by the test fixtures, so that no story interrupts tests of other things.
    static inline bool IsSwitchedOn = true;

    // Returns true after playing a story, and home is open then. Returns false when there was no story or when it
    // failed. The caller then has to open home.
    static Task<bool> PlayAsync(std::shared_ptr<LiveStartInfo> start);
};
