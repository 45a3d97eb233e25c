#pragma once

#include "engine/net/RpcError.h"
#include "engine/streams/Event.h"
#include "net/filters/CallFilter.h"

// Blocks input while a call is under way. When it fails, frees the screen, shows the popup that belongs to the status,
// and then tries again, returns to the title, or lets the failure go on to the caller. Statuses that a feature expects
// pass without any popup.
class ErrorHandlingFilter : public CallFilter {
public:
    // With the path of the call, before the player is told.
    static inline Event<std::string, RpcError> OnFailure;

    explicit ErrorHandlingFilter(std::function<Task<>()> openTitle) : _openTitle(std::move(openTitle)) {}

    Task<> SendAsync(std::shared_ptr<CallContext> context, Next next) override;

private:
    std::function<Task<>()> _openTitle;
};
