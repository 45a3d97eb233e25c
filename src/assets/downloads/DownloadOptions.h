#pragma once

#include "assets/downloads/RequestException.h"
#include "engine/tasks/CancelToken.h"

namespace Orvel::AssetManagement {

// The number of attempts for files without which the game can go on, such as a picture or a voice. They take about
// seven seconds, in which a phone can change its network.
inline constexpr int FewAttempts = 5;

// How a caller follows a download, and when the download gives up.
struct DownloadOptions {
    // Called once per frame with the progress, from 0 to 1. Each attempt begins at 0 again.
    std::function<void(float)> OnProgress;
    // Called after every failed attempt.
    std::function<void(const Network::RequestException&)> OnFailure;
    // When this is cancelled, a running attempt still comes to its end. If it fails, it is not repeated, and the
    // download ends as cancelled.
    CancelToken StopRetrying;
    // The transfer is given up after this many attempts, even if RetryConfirm would go on; and earlier if the attempts
    // take long. 0 means no limit.
    int MostAttempts = 0;
    // The same limit for attempts that fail because the server does not have the file, or because the disk is full.
    // Trouble with the connection passes, but these two may last, and the callers can do without the file.
    int MostRefusals = 4;
};

} // namespace Orvel::AssetManagement

using Orvel::AssetManagement::FewAttempts;
