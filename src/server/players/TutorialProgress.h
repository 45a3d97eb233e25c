#pragma once

#include "shared/objects/Tutorial.h"

#include <optional>
#include <string>

namespace Server {

// Few of the tutorial's steps are reported, so each service notes those that it sees: else a restart would repeat
// them. The caller's phase only moves forward, and None is final.
void ReachTutorialPhase(Shared::Objects::TutorialPhase phase);

// What the caller's game downloads before it opens: path prefixes with commas between them, for what the beginning
// tutorial needs. The rest is offered beside it, and follows after it. Null once that is over: everything.
std::optional<std::string> DownloadFilterForTutorial();

} // namespace Server
