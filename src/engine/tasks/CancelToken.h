#pragma once

#include "engine/base/Subscription.h"

#include <functional>
#include <memory>

namespace Engine {

namespace Detail {
struct CancelSignal;
}

// Ends waits early: when its CancelSource cancels the token, all waits to which the token was passed end at once. An
// empty token is never cancelled.
class CancelToken {
public:
    CancelToken() = default;

    // May be called on any thread.
    bool IsCancelled() const;

    // Calls the function when the token is cancelled, or at once when it already is.
    Subscription OnCancel(Owner* owner, std::function<void()> function) const;

private:
    friend class CancelSource;

    std::shared_ptr<Detail::CancelSignal> _signal;
};

// Creates a token, and cancels it. A copy of a source has the same token as the original, until Renew() gives one of
// the two a new token. Destroying a source does not cancel its token.
class CancelSource {
public:
    CancelSource();

    CancelToken Token() const { return _token; }
    bool IsCancelled() const { return _token.IsCancelled(); }

    // When this returns, everything that was waiting with the token has ended.
    void Cancel();

    // Cancels the current token, and returns a new one. For work that replaces an earlier run of the same work.
    CancelToken Renew();

private:
    CancelToken _token;
};

} // namespace Engine
