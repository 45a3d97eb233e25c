#pragma once

#include "engine/tasks/CancelToken.h"

namespace Orvel {

// For work of which only the latest run counts, such as loading the picture of a recycled cell.
class AutoCancellationTokenSource {
public:
    // Returns a new token, and cancels the work that was started with the last one.
    CancelToken Token() { return _innerSource.Renew(); }
    void Cancel() { _innerSource.Cancel(); }

private:
    CancelSource _innerSource;
};

} // namespace Orvel
