#include "assets/downloads/FileDownloader.h"

#include "assets/downloads/RetryingRequest.h"
#include "engine/app/Clock.h"

namespace Orvel::AssetManagement {

namespace {

// Where the attempts are limited, only the second begins when nothing has arrived for so long: somebody may be waiting,
// and a server that says nothing takes half a minute for each. A connection that a gap or a change of network has
// silenced takes as long, but then the next one brings the file.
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
        const bool mayLast = error.Code() == Network::RequestException::NotFound
                             || error.Code() == Network::RequestException::CannotStore;
        const bool isLast =
            ++attempts == options.MostAttempts || (mayLast && ++refusals == options.MostRefusals)
            || (options.MostAttempts > 0 && attempts > 1 && Clock::RealTime() > lastArrival + PatienceSeconds);
        if (!RetryConfirm || isLast)
            return DoneTask(false);
        // Whoever has stopped it is not to hear that it will be tried again. The pause that follows ends it.
        return options.StopRetrying.IsCancelled() ? DoneTask(true) : RetryConfirm(error);
    };
    const WebRequest request{.Url = url, .File = localPath, .OnProgress = follow, .Token = abort};
    co_return (co_await Network::SendWithRetriesAsync(request, confirm, options.StopRetrying)).Succeeded();
}

} // namespace Orvel::AssetManagement
