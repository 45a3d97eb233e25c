#include "net/filters/SequentialFilter.h"

#include "engine/base/OnExit.h"
#include "engine/tasks/Waits.h"
#include "framework/input/InputBlockController.h"

static bool LeavesInputFree(const std::shared_ptr<CallContext>& context)
{
    return context->Method.Mark == Shared::Services::LeavesInputFree;
}

Task<> SequentialFilter::SendAsync(std::shared_ptr<CallContext> context, Next next)
{
    _line.push_back(context);
    const OnExit leave([&] { std::erase(_line, context); });
    // Most calls block the input while they are running, but a few do not. If a call has to wait for one of those, it
    // blocks the input while it waits. Otherwise the player could press the same button again.
    auto block = !LeavesInputFree(context) && std::ranges::any_of(_line, LeavesInputFree)
                     ? InputBlockController::BlockWithUsing()
                     : InputBlockController::DisposeObject();
    co_await Until(Owner::Program(), [&] { return _line.front() == context; });
    block.Dispose();
    co_await next();
}
