#pragma once

#include "engine/base/Ref.h"
#include "net/filters/CallFilter.h"

class ConnectingIndicator;

// Shows the ConnectingIndicator while a call is running. It lies on the canvas named "ConnectingCanvas"; if there is no
// such canvas, every call fails.
class ConnectingDisplayFilter : public CallFilter {
public:
    static constexpr std::string_view CanvasName = "ConnectingCanvas";

    Task<> SendAsync(std::shared_ptr<CallContext> context, Next next) override;

private:
    Ref<ConnectingIndicator> _indicator;
};
