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

    // Call these two functions only when the transfer has ended. In tests with a stepped clock, our own server can mark
    // a reply as late. HoldBackSeconds() then tells how many seconds after the start of the request SendAsync() returns
    // the response. Otherwise it is 0.
    virtual double HoldBackSeconds() const = 0;
    virtual WebResponse TakeResponse() = 0;
};

} // namespace Engine
