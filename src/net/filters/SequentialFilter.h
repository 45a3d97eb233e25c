#pragma once

#include "net/filters/CallFilter.h"

// Lets calls through one at a time, in the order in which they were made. A call keeps its turn during its popups,
// retries and downloads. So none of these may wait for another call, which would never get its turn.
class SequentialFilter : public CallFilter {
public:
    Task<> SendAsync(std::shared_ptr<CallContext> context, Next next) override;

private:
    std::deque<std::shared_ptr<CallContext>> _line; // the first call has its turn, the others wait
};
