#pragma once

#include "engine/tasks/Task.h"

#include <string>
#include <vector>

// Compares Player::Data with the record that the server has of the player, and returns a line for each difference: an
// item, a level, a result, a name, a deck or a story. For tests, and for the wanderer (debug/wander), which plays at
// random.
Task<std::vector<std::string>> DifferencesFromServerAsync();
