#pragma once

#include "assets/downloads/RequestException.h"
#include "engine/tasks/CancelToken.h"

namespace Orvel::AssetManagement {

// For what the game goes on without, such as a picture or a voice. They last seven seconds, in which a phone can change
// its network.
inline constexpr int FewAttempts = 5;

// How a caller follows a download, and how it gets out of one.
struct DownloadOptions {
    // Once per frame, from 0 to 1. Each attempt begins at 0 again.
    std::function<void(float)> OnProgress;
    // After every attempt that failed.
    std::function<void(const Network::RequestException&)> OnFailure;
    // A transfer that is running comes to its end; one that has failed is not tried again, and ends as cancelled.
    CancelToken StopRetrying;
    // After so many the transfer is given up, whatever the confirmation says, and sooner where each takes long. 0 is no
    // limit.
    int MostAttempts = 0;
    // The same for attempts to which the server said that it does not have the file, and those that a full disk did not
    // take. Trouble with the connection passes, but that may last, and callers have something else to do without the
    // file.
    int MostRefusals = 4;
};

} // namespace Orvel::AssetManagement

using Orvel::AssetManagement::FewAttempts;
