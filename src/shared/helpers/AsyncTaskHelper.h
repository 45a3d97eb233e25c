#pragma once

#include "engine/scene/Component.h"
#include "engine/tasks/CancelToken.h"

#include <functional>

namespace Orvel::Helpers {

struct AsyncTaskHelper {
    // Calls `callback` once per frame for `totalTime` seconds of game time, with the progress from 0 to 1. The first
    // call, with 0, comes before this function returns. When `totalTime` is 0, there is only one call, with 1.
    // Cancelling the token ends the task normally, but without a last call. The task also ends when `owner` is
    // destroyed.
    static Task<> SetIntervalAsync(Component& owner, float totalTime, std::function<void(float)> callback,
                                   CancelToken token = {});
};

} // namespace Orvel::Helpers

using Orvel::Helpers::AsyncTaskHelper;
