#pragma once

#include "engine/tasks/Task.h"

// Called by the home screen. Tells the player which episodes of the bands' stories have become available since the last
// call. The first call after a login shows nothing, and only remembers what is available. The task is cancelled when
// the player goes to the stories.
Task<> ShowEpisodeUnlocksAsync();
