#pragma once

#include "engine/tasks/Task.h"

// The download that may run beside the beginning tutorial.
namespace TutorialDownload {

// Asks whether to start it, unless nothing is left to download.
Task<> OfferAsync();
// Done when it has wound down; input is blocked until then.
Task<> StopAsync();

} // namespace TutorialDownload
