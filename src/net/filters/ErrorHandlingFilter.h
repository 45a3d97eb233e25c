#pragma once

#include "engine/net/RpcError.h"
#include "engine/streams/Event.h"
#include "net/filters/CallFilter.h"

// Blocks input while a call is running, unless its method is marked with LeavesInputFree. If the call fails, unblocks
// the input and shows the popup for the status of the failure. Depending on the status and on the player's answer, the
// filter then sends the call again, opens the title screen, or passes the failure on to the caller. Most statuses have
// no popup, because the caller is expected to handle them. They are passed on at once.
class ErrorHandlingFilter : public CallFilter {
public:
    // Raised after each failed call, with the path of the call, before the player sees a popup.
    static inline Event<std::string, RpcError> OnFailure;

    explicit ErrorHandlingFilter(std::function<Task<>()> openTitle) : _openTitle(std::move(openTitle)) {}

    Task<> SendAsync(std::shared_ptr<CallContext> context, Next next) override;

private:
    std::function<Task<>()> _openTitle;
};
