#pragma once

#include "shared/objects/Tutorial.h"

namespace Server {

// Few of the tutorial's steps are reported, so each service notes those that it sees: else a restart would repeat
// them. The caller's phase only moves forward, and None is final.
void ReachTutorialPhase(Shared::Objects::TutorialPhase phase);

} // namespace Server
