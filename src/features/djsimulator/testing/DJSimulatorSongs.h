#pragma once

#include "engine/tasks/Task.h"

// Replaces the real songs, which are not rendered for tests. The replacements have the same lengths, and a constant
// volume.
namespace DJSimulatorSongs {

Task<> InstallAsync();

} // namespace DJSimulatorSongs
