#include "assets/downloads/RetryingRequest.h"

#include "core/Log.h"
#include "engine/tasks/Combinators.h"
#include "engine/tasks/Waits.h"

namespace Orvel::Network {

namespace {

constexpr float FirstPauseSeconds = 0.5f;
constexpr float LongestPauseSeconds = 10;

} // namespace

Task<WebResponse> SendWithRetriesAsync(WebRequest request, RetryConfirmErrorHandler retryConfirm,
                                       CancelToken stopRetrying)
{
    std::string loggedError;
    for (float pause = FirstPauseSeconds;; pause = std::min(2 * pause, LongestPauseSeconds)) {
        WebResponse response = co_await SendAsync(request);
        if (response.Succeeded())
            co_return response;

        if (std::exchange(loggedError, response.Error) != response.Error)
            LOG_WARNING("Cannot fetch {}: {}", request.Url, response.Error);
        const RequestException error(response.IsFileError ? RequestException::CannotStore : response.Status,
                                     response.Error);
        if (!retryConfirm || !co_await retryConfirm(error))
            co_return response;
        // If one of the two tokens is cancelled, the pause ends at once, and this task ends as cancelled.
        co_await WhenAll(Delay(pause, TimeBase::Real, stopRetrying), Delay(pause, TimeBase::Real, request.Token));
    }
}

} // namespace Orvel::Network
