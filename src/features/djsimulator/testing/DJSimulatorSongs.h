#pragma once

// Songs are not rendered for tests. These hold one level for two minutes and a half.
namespace DJSimulatorSongs {

void Install();

} // namespace DJSimulatorSongs
