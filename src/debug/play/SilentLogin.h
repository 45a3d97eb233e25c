#pragma once

#include "engine/tasks/Task.h"

// All that the title does for the screens behind it, with nothing shown and nothing asked: connects, logs in, downloads
// and fetches the player's data. A new account is taken past the tutorial.
Task<> LogInSilentlyAsync();
