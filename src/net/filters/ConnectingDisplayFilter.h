#pragma once

#include "engine/base/Ref.h"
#include "net/filters/CallFilter.h"

class ConnectingIndicator;

// Shows the canvas named "ConnectingCanvas" for as long as a call has its turn. Without one, every call fails.
class ConnectingDisplayFilter : public CallFilter {
public:
    static constexpr std::string_view CanvasName = "ConnectingCanvas";

    Task<> SendAsync(std::shared_ptr<CallContext> context, Next next) override;

private:
    Ref<ConnectingIndicator> _indicator;
};
