#include "assets/downloads/FileDownloader.h"

#include "assets/downloads/RetryingRequest.h"
#include "engine/app/Clock.h"

namespace Orvel::AssetManagement {

namespace {

// If the number of attempts is limited, a third attempt is only made if something has arrived within this time. The
// player may be waiting, and a server that does not answer takes half a minute for each attempt. The second attempt is
// always made: a gap in the connection or a change of network also costs half a minute, but then the next attempt
// succeeds.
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
        // If the caller has stopped the download, RetryConfirm is not asked, because it would tell the player about
        // another attempt. The pause before that attempt ends the download.
        return options.StopRetrying.IsCancelled() ? DoneTask(true) : RetryConfirm(error);
    };
    const WebRequest request{.Url = url, .File = localPath, .OnProgress = follow, .Token = abort};
    co_return (co_await Network::SendWithRetriesAsync(request, confirm, options.StopRetrying)).Succeeded();
}

} // namespace Orvel::AssetManagement
