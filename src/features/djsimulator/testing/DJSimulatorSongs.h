#pragma once

#include "engine/tasks/Task.h"

// The real songs are not rendered for tests. These replacements are as long, and have the same level throughout.
namespace DJSimulatorSongs {

Task<> InstallAsync();

} // namespace DJSimulatorSongs
