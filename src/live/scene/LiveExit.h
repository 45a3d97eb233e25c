#pragma once

#include "live/start/LiveStartInfo.h"

// The ways out of a live that do not lead to its results.
namespace LiveExit {

// Goes back to the screen that the live was started from, or home when that screen cannot be opened any more.
Task<> ReturnAsync(std::shared_ptr<const LiveStartInfo> startInfo);

// Waits for a step of a live, such as its set-up or its report to the server, and ends in the same way as the step.
// When the step has failed, the player is also told why, and brought back to a screen that works.
Task<> LeaveOnFailure(std::shared_ptr<const LiveStartInfo> startInfo, Task<> step);

} // namespace LiveExit
