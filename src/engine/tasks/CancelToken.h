#pragma once

#include "engine/base/Subscription.h"

#include <functional>
#include <memory>

namespace Engine {

namespace Detail {
struct CancelSignal;
}

// Ends the waits that were given it when its source cancels. An empty token never does.
class CancelToken {
public:
    CancelToken() = default;

    // May be asked on any thread.
    bool IsCancelled() const;

    // Calls the function when the token is cancelled; at once when it is already.
    Subscription OnCancel(Owner* owner, std::function<void()> function) const;

private:
    friend class CancelSource;

    std::shared_ptr<Detail::CancelSignal> _signal;
};

// Gives tokens and cancels them. Copies share the present token. Dropping a source cancels nothing.
class CancelSource {
public:
    CancelSource();

    CancelToken Token() const { return _token; }
    bool IsCancelled() const { return _token.IsCancelled(); }

    // What waited on the token has ended when this returns.
    void Cancel();

    // Cancels the former run and gives the token for a new one.
    CancelToken Renew();

private:
    CancelToken _token;
};

} // namespace Engine
