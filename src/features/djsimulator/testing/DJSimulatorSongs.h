#pragma once

#include "engine/tasks/Task.h"

// Songs are not rendered for tests. These hold one level for two minutes and a half.
namespace DJSimulatorSongs {

Task<> InstallAsync();

} // namespace DJSimulatorSongs
