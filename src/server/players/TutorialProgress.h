#pragma once

#include "shared/objects/Tutorial.h"

#include <optional>
#include <string>

namespace Server {

// Services call this when the caller has completed a step of the tutorial. The client itself reports only few steps.
// Without this function, a restart of the game would repeat the others. The caller's phase only moves forward, and None
// is final.
void ReachTutorialPhase(Shared::Objects::TutorialPhase phase);

// Returns which files the caller's game downloads before it opens, as path prefixes with commas between them. During
// the first part of the tutorial, these are only the files that this part needs. The game offers to download the rest
// meanwhile, and otherwise downloads it afterwards. After the first part, returns null, which means all files.
std::optional<std::string> DownloadFilterForTutorial();

} // namespace Server
