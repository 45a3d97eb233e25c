#pragma once

#include "engine/tasks/Task.h"

#include <string>
#include <vector>

// For tests and the wanderer: a line for each thing, level, result, name, deck or story that Player::Data holds
// otherwise than the server.
Task<std::vector<std::string>> DifferencesFromServerAsync();
