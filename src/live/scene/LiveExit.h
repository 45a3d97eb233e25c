#pragma once

#include "live/start/LiveStartInfo.h"

// The ways out of a live that lead to no results.
namespace LiveExit {

// To the screen that it was started from; home when that cannot be reached any more.
Task<> ReturnAsync(std::shared_ptr<const LiveStartInfo> startInfo);

// Passes on how a step of a live ends, such as its set-up or its finish call. When that fails, the player is also told
// why and led to a screen that can be used.
Task<> LeaveOnFailure(std::shared_ptr<const LiveStartInfo> startInfo, Task<> step);

} // namespace LiveExit
