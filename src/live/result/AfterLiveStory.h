#pragma once

#include "engine/tasks/Task.h"

#include <memory>

class LiveStartInfo;

// The short story that those who have just played may tell on the way home.
class AfterLiveStory {
public:
    // Tests that are not about it switch it off.
    static inline bool IsSwitchedOn = true;

    // Gives whether one was read; home opens by itself then. False also when it could not be played.
    static Task<bool> PlayAsync(std::shared_ptr<LiveStartInfo> start);
};
