#include "assets/downloads/FileDownloader.h"

#include "assets/downloads/RetryingRequest.h"
#include "engine/app/Clock.h"

namespace Orvel::AssetManagement {

namespace {

// For downloads that set MostAttempts, because the player may be waiting for them. If nothing has arrived for this
// long, they are given up early: when a server does not answer, each attempt takes half a minute.
//
// This applies only from the second failure on. The first may have been caused by a change of network, and a second
// attempt then succeeds.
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
        // After StopRetrying has been cancelled, there will be no other attempt. So RetryConfirm, which announces one
        // to the player, is not asked. The answer is true all the same, because the download then ends as cancelled
        // during the next pause.
        return options.StopRetrying.IsCancelled() ? DoneTask(true) : RetryConfirm(error);
    };
    const WebRequest request{.Url = url, .File = localPath, .OnProgress = follow, .Token = abort};
    co_return (co_await Network::SendWithRetriesAsync(request, confirm, options.StopRetrying)).Succeeded();
}

} // namespace Orvel::AssetManagement
