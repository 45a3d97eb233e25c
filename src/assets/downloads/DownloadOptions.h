#pragma once

#include "assets/downloads/RequestException.h"
#include "engine/tasks/CancelToken.h"

namespace Orvel::AssetManagement {

// The number of attempts for a file that the game can do without, such as a picture or a voice. The attempts take about
// seven seconds, which is long enough for a phone to change its network.
inline constexpr int FewAttempts = 5;

// How a caller follows a download, and when the download gives up.
struct DownloadOptions {
    // Called once per frame with the progress, from 0 to 1. Each attempt begins at 0 again.
    std::function<void(float)> OnProgress;
    std::function<void(const Network::RequestException&)> OnFailure;
    // When this is cancelled, a running attempt still comes to its end. If it fails, it is not repeated, and the
    // download ends as cancelled.
    CancelToken StopRetrying;
    // The download is given up after this many failed attempts, whatever RetryConfirm answers. It is given up earlier
    // if an attempt fails when no data has arrived for 20 seconds, unless this is the first attempt. With 0, neither
    // limit applies.
    int MostAttempts = 0;
    // The download is given up after this many attempts that have failed because the server does not have the file, or
    // because the disk is full. Such a problem may last, unlike a lost connection. 0 means no limit.
    int MostRefusals = 4;
};

} // namespace Orvel::AssetManagement

using Orvel::AssetManagement::FewAttempts;
