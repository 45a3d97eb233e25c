#pragma once

#include "live/start/LiveStartInfo.h"

// The ways out of a live that do not lead to its results.
namespace LiveExit {

// Goes back to the screen that the live was started from, or home when that screen cannot be opened any more. If the
// player has played another player's set list without visiting their club first, visits that club.
Task<> ReturnAsync(std::shared_ptr<const LiveStartInfo> startInfo);

// Runs a step of a live, such as its set-up or its report to the server. When the step fails, tells the player why and
// leaves the live. The exception is passed on to the caller.
Task<> LeaveOnFailure(std::shared_ptr<const LiveStartInfo> startInfo, Task<> step);

} // namespace LiveExit
