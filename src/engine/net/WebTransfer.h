#pragma once

#include "engine/net/WebRequest.h"

namespace Engine {

// One request in the hands of curl. All transfers share one thread and its connections; the methods here belong to
// the main thread.
class WebTransfer {
public:
    static std::shared_ptr<WebTransfer> Start(const WebRequest& request);

    virtual ~WebTransfer() = default;

    virtual float Progress() const = 0;
    virtual bool HasEnded() const = 0;
    virtual void Abort() = 0;

    // Only once it has ended.
    virtual double HoldBackSeconds() const = 0;
    virtual WebResponse TakeResponse() = 0;
};

} // namespace Engine
