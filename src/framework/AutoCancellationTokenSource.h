#pragma once

#include "engine/tasks/CancelToken.h"

namespace Orvel {

// Cancels the previous run of some work when the next one begins. For example, a recycled cell only needs the picture
// that it has requested last.
class AutoCancellationTokenSource {
public:
    // Returns a token for the next run, and cancels the token of the previous one.
    CancelToken Token() { return _innerSource.Renew(); }
    void Cancel() { _innerSource.Cancel(); }

private:
    CancelSource _innerSource;
};

} // namespace Orvel
