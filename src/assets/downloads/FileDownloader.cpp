#include "assets/downloads/FileDownloader.h"

#include "assets/downloads/RetryingRequest.h"

namespace Orvel::AssetManagement {

Task<bool> FileDownloader::DownloadAsync(std::string url, std::filesystem::path localPath, DownloadOptions options,
                                         CancelToken abort)
{
    int attempts = 0;
    int refusals = 0;
    const auto confirm = [&](const Network::RequestException& error) {
        if (options.OnFailure)
            options.OnFailure(error);
        const bool mayLast = error.Code() == Network::RequestException::NotFound
                             || error.Code() == Network::RequestException::CannotStore;
        const bool isLast = ++attempts == options.MostAttempts || (mayLast && ++refusals == options.MostRefusals);
        if (!RetryConfirm || isLast)
            return DoneTask(false);
        // Whoever has stopped it is not to hear that it will be tried again. The pause that follows ends it.
        return options.StopRetrying.IsCancelled() ? DoneTask(true) : RetryConfirm(error);
    };
    const WebRequest request{.Url = url, .File = localPath, .OnProgress = options.OnProgress, .Token = abort};
    co_return (co_await Network::SendWithRetriesAsync(request, confirm, options.StopRetrying)).Succeeded();
}

} // namespace Orvel::AssetManagement
