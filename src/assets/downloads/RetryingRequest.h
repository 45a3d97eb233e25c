#pragma once

#include "assets/downloads/RequestException.h"
#include "engine/net/WebRequest.h"

namespace Orvel::Network {

// Sends a request until it succeeds or the confirmation declines, and gives the last response. The pause after a
// failure doubles from half a second to ten, so that a server in trouble is left room to recover.
// `stopRetrying` lets an attempt come to its end, but ends the pause behind it as cancelled.
Task<WebResponse> SendWithRetriesAsync(WebRequest request, RetryConfirmErrorHandler retryConfirm,
                                       CancelToken stopRetrying = {});

} // namespace Orvel::Network
