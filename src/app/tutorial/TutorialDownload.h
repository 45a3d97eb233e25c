#pragma once

#include "engine/tasks/Task.h"

// Downloads the remaining files while the player goes through the main tutorial, if the player wants that.
namespace TutorialDownload {

// Asks the player whether to start the download. Does nothing if there is nothing left to download.
Task<> OfferAsync();
// Stops the download. The task completes when the file that is being downloaded is done; input is blocked until then.
Task<> StopAsync();

} // namespace TutorialDownload
