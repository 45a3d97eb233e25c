#include "shared/helpers/AsyncTaskHelper.h"

#include "engine/app/Clock.h"
#include "engine/tasks/Waits.h"

namespace Orvel::Helpers {

Task<> AsyncTaskHelper::SetIntervalAsync(Component&, float totalTime, std::function<void(float)> callback,
                                         CancelToken token)
{
    for (float elapsed = 0; totalTime > 0 && elapsed <= totalTime; elapsed += Clock::Delta()) {
        if (token.IsCancelled())
            co_return;
        callback(elapsed / totalTime);
        co_await NextFrame();
    }
    // If the token was cancelled during the last frame, another animation may already be setting the same values, so
    // there must be no last call. But if `totalTime` is 0, this is the only call, and it is always made.
    if (totalTime <= 0 || !token.IsCancelled())
        callback(1);
}

} // namespace Orvel::Helpers
