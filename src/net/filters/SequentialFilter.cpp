#include "net/filters/SequentialFilter.h"

#include "engine/base/OnExit.h"
#include "engine/tasks/Waits.h"

Task<> SequentialFilter::SendAsync(std::shared_ptr<CallContext> context, Next next)
{
    _line.push_back(context);
    const OnExit leave([&] { std::erase(_line, context); });
    co_await Until(Owner::Program(), [&] { return _line.front() == context; });
    co_await next();
}
