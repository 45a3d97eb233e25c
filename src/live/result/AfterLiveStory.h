#pragma once

#include "engine/tasks/Task.h"

#include <memory>

class LiveStartInfo;

// A short story with characters who have just been on stage together. It plays when the player goes home from the
// results of a live. There are stories for some groups of characters only.
class AfterLiveStory {
public:
    // Set to false by the test fixtures, so that no story interrupts tests of other things.
    static inline bool IsSwitchedOn = true;

    // Plays a story if there is one for this live, opens home, and returns true. Returns false if there is no story, or
    // if the story has failed. The caller must then open home.
    static Task<bool> PlayAsync(std::shared_ptr<LiveStartInfo> start);
};
