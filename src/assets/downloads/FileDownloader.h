#pragma once

#include "assets/downloads/DownloadOptions.h"

#include <filesystem>

namespace Orvel::AssetManagement {

// Downloads resource files to the disk. Every resource file arrives through this class. A file on the disk is created
// or replaced only when its download is complete.
class FileDownloader {
public:
    // Asked after a failure whether to try again, unless the DownloadOptions allow no further attempt. If it is not
    // set, the first failure is final.
    static inline Network::RetryConfirmErrorHandler RetryConfirm;

    // Returns false if the transfer has failed and is not tried again. When `abort` is cancelled, the transfer stops at
    // once, and the task ends as cancelled.
    static Task<bool> DownloadAsync(std::string url, std::filesystem::path localPath, DownloadOptions options = {},
                                    CancelToken abort = {});
};

} // namespace Orvel::AssetManagement

using Orvel::AssetManagement::FileDownloader;
