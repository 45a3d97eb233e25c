#pragma once

#include "assets/downloads/DownloadOptions.h"

#include <filesystem>

namespace Orvel::AssetManagement {

// The one way in which resource files reach the disk. A file appears under its name only when it is whole.
class FileDownloader {
public:
    // Asked after each failure. Without one, the first failure is the last.
    static inline Network::RetryConfirmErrorHandler RetryConfirm;

    // False when the transfer failed and was not tried again. `abort` ends it at once, as cancelled.
    static Task<bool> DownloadAsync(std::string url, std::filesystem::path localPath, DownloadOptions options = {},
                                    CancelToken abort = {});
};

} // namespace Orvel::AssetManagement

using Orvel::AssetManagement::FileDownloader;
