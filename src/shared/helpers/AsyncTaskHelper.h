#pragma once

#include "engine/scene/Component.h"
#include "engine/tasks/CancelToken.h"

#include <functional>

namespace Orvel::Helpers {

struct AsyncTaskHelper {
    // Tells the progress once per frame of game time: 0 within the call, 1 last. A cancelled token ends it as done,
    // without a further call. It runs as a coroutine of the owner, so the callback may use that.
    static Task<> SetIntervalAsync(Component& owner, float totalTime, std::function<void(float)> callback,
                                   CancelToken token = {});
};

} // namespace Orvel::Helpers

using Orvel::Helpers::AsyncTaskHelper;
