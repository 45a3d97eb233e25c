#pragma once

#include "engine/tasks/Task.h"

// Songs are not rendered for tests. These hold one level for as long as they last.
namespace DJSimulatorSongs {

Task<> InstallAsync();

} // namespace DJSimulatorSongs
