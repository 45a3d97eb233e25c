#pragma once

#include "engine/tasks/Task.h"

// For the home screen: tells of the episodes of the bands' stories that have become available since it last asked. The
// first time after a login it only takes note. Ends as cancelled when the player goes to read.
Task<> ShowEpisodeUnlocksAsync();
