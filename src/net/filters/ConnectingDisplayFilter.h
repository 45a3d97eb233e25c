#pragma once

#include "engine/base/Ref.h"
#include "net/filters/CallFilter.h"

class ConnectingIndicator;

// Shows the ConnectingIndicator while a call is running. The indicator is part of the layout "ConnectingCanvas". While
// that layout is not loaded, every call fails.
class ConnectingDisplayFilter : public CallFilter {
public:
    static constexpr std::string_view CanvasName = "ConnectingCanvas";

    Task<> SendAsync(std::shared_ptr<CallContext> context, Next next) override;

private:
    Ref<ConnectingIndicator> _indicator;
};
