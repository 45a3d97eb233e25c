#pragma once

#include "net/filters/CallFilter.h"

// Lets calls through one at a time, in order of arrival. A call keeps its turn during its popups, retries and
// downloads, so none of those may wait for another call.
class SequentialFilter : public CallFilter {
public:
    Task<> SendAsync(std::shared_ptr<CallContext> context, Next next) override;

private:
    std::deque<std::shared_ptr<CallContext>> _line; // the first has the turn
};
