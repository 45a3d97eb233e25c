#pragma once

#include "net/filters/CallFilter.h"

// Blocks input while a call is under way. When it fails, frees the screen, shows the popup that belongs to the status,
// and then tries again, returns to the title, or lets the failure go on to the caller. Statuses that a feature expects
// pass without any popup.
class ErrorHandlingFilter : public CallFilter {
public:
    explicit ErrorHandlingFilter(std::function<Task<>()> openTitle) : _openTitle(std::move(openTitle)) {}

    Task<> SendAsync(std::shared_ptr<CallContext> context, Next next) override;

private:
    std::function<Task<>()> _openTitle;
};
