#pragma once

#include "engine/net/WebRequest.h"

namespace Engine {

// One request that curl carries out. All transfers share one thread and its connections. Call the methods here on the
// main thread only.
class WebTransfer {
public:
    static std::shared_ptr<WebTransfer> Start(const WebRequest& request);

    virtual ~WebTransfer() = default;

    virtual float Progress() const = 0;
    virtual bool HasEnded() const = 0;
    virtual void Abort() = 0;

    // Call these two functions only when the transfer has ended. HoldBackSeconds() is usually 0. In tests with a
    // stepped clock, our own server can simulate a slow response by a header. SendAsync() then returns the response
    // only when this many seconds have passed since the start of the request.
    virtual double HoldBackSeconds() const = 0;
    virtual WebResponse TakeResponse() = 0;
};

} // namespace Engine
