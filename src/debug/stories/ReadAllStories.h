#pragma once

#include "engine/tasks/Task.h"

// Plays every story of the game to its end, skipping as fast as it can. It prints the name of each story before it
// starts, so that whatever is logged during a story stands below its name. Fails at the end when any story has failed.
Task<> ReadAllStoriesAsync();
