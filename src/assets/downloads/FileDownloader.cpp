#include "assets/downloads/FileDownloader.h"

#include "assets/downloads/RetryingRequest.h"

namespace Orvel::AssetManagement {

Task<bool> FileDownloader::DownloadAsync(std::string url, std::filesystem::path localPath, DownloadOptions options,
                                         CancelToken abort)
{
    const auto confirm = [onFailure = options.OnFailure](const Network::RequestException& error) {
        if (onFailure)
            onFailure(error);
        return RetryConfirm ? RetryConfirm(error) : DoneTask(false);
    };
    const WebRequest request{.Url = url, .File = localPath, .OnProgress = options.OnProgress, .Token = abort};
    co_return (co_await Network::SendWithRetriesAsync(request, confirm, options.StopRetrying)).Succeeded();
}

} // namespace Orvel::AssetManagement
