#pragma once

#include "engine/tasks/Task.h"

// Downloads the remaining files of the game while the player is in the main tutorial.
namespace TutorialDownload {

// Asks the player whether to download the remaining files now. Does nothing if all files are already on the device.
Task<> OfferAsync();
// Stops the download. The file that is being downloaded is finished first. Until then, the task is running and input is
// blocked.
Task<> StopAsync();

} // namespace TutorialDownload
