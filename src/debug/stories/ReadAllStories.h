#pragma once

#include "engine/tasks/Task.h"

// Plays every episode of the tables to its end while skipping, and prints those that fail. What is logged on the way
// stands below the name of its story. Fails when any did.
Task<> ReadAllStoriesAsync();
