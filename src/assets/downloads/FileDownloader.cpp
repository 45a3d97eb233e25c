#include "assets/downloads/FileDownloader.h"

#include "assets/downloads/RetryingRequest.h"
#include "engine/app/Clock.h"

namespace Orvel::AssetManagement {

namespace {

// If an attempt fails when no data has arrived for this long, a download with MostAttempts is given up, because the
// player may be waiting for its end. This does not apply to the first attempt, which may have failed because of a
// change of network.
constexpr float PatienceSeconds = 20;

} // namespace

Task<bool> FileDownloader::DownloadAsync(std::string url, std::filesystem::path localPath, DownloadOptions options,
                                         CancelToken abort)
{
    double lastArrival = Clock::RealTime();
    const auto follow = [&, former = 0.0f](float progress) mutable {
        if (std::exchange(former, progress) < progress)
            lastArrival = Clock::RealTime();
        if (options.OnProgress)
            options.OnProgress(progress);
    };
    int attempts = 0;
    int refusals = 0;
    const auto confirm = [&](const Network::RequestException& error) {
        if (options.OnFailure)
            options.OnFailure(error);
        const bool isRefusal = error.Code() == Network::RequestException::NotFound
                               || error.Code() == Network::RequestException::CannotStore;
        ++attempts;
        refusals += isRefusal ? 1 : 0;
        const bool isLast =
            attempts == options.MostAttempts || (isRefusal && refusals == options.MostRefusals)
            || (options.MostAttempts > 0 && attempts > 1 && Clock::RealTime() > lastArrival + PatienceSeconds);
        if (!RetryConfirm || isLast)
            return DoneTask(false);
        // If StopRetrying is cancelled, the request will not be sent again. RetryConfirm is not called then, because it
        // would tell the player about another attempt. The answer `true` does no harm: SendWithRetriesAsync() notices
        // the cancelled token before it sends the request again.
        return options.StopRetrying.IsCancelled() ? DoneTask(true) : RetryConfirm(error);
    };
    const WebRequest request{.Url = url, .File = localPath, .OnProgress = follow, .Token = abort};
    co_return (co_await Network::SendWithRetriesAsync(request, confirm, options.StopRetrying)).Succeeded();
}

} // namespace Orvel::AssetManagement
