#pragma once

#include "shared/objects/Tutorial.h"

#include <optional>
#include <string>

namespace Server {

// Moves the caller's tutorial on to `phase`, and never back. TutorialPhase::None means that the tutorial is over.
// Services call this after steps of the tutorial that the client does not report itself. Otherwise, a restart of the
// game would repeat these steps.
void ReachTutorialPhase(Shared::Objects::TutorialPhase phase);

// Returns which files the caller's game downloads before it opens, as path prefixes with commas between them. During
// the first part of the tutorial, these are only the files that this part needs, and the game downloads the others
// later. After that part, returns null, which means all files.
std::optional<std::string> DownloadFilterForTutorial();

} // namespace Server
