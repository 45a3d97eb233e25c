#pragma once

#include "assets/downloads/RequestException.h"
#include "engine/net/WebRequest.h"

namespace Orvel::Network {

// Sends a request until it succeeds or `retryConfirm` declines, and returns the last response. The pause after a
// failure doubles each time, from half a second up to ten seconds, so that a server in trouble can recover.
//
// When `stopRetrying` is cancelled, a running attempt is not broken off. If it fails, the task ends as cancelled
// instead of trying again.
Task<WebResponse> SendWithRetriesAsync(WebRequest request, RetryConfirmErrorHandler retryConfirm,
                                       CancelToken stopRetrying = {});

} // namespace Orvel::Network
