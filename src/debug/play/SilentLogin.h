#pragma once

#include "engine/tasks/Task.h"

// Does what the title screen does before it opens home, but shows nothing and asks nothing: connects, logs in,
// downloads the content and fetches the player's data. A new account skips the tutorial.
Task<> LogInSilentlyAsync();
