#include "net/filters/ErrorHandlingFilter.h"

#include "engine/net/RpcError.h"
#include "engine/tasks/Waits.h"
#include "framework/input/InputBlockController.h"

namespace {

// A reset connection is usually back at once, so the player hears of it only after these pauses have not helped.
constexpr std::array SilentRetryPauses{0.5f, 1.0f, 2.0f};

bool IsReset(const RpcError* error)
{
    return error && error->Status() == RpcStatus::Unavailable && error->Detail() == RpcError::ConnectionReset;
}

Task<> AttemptAsync(CallFilter::Next next)
{
    const auto block = InputBlockController::BlockWithUsing();
    for (const float pause : SilentRetryPauses) {
        const auto outcome = co_await Outcome(next());
        if (!IsReset(outcome.As<RpcError>()))
            co_return outcome.Rethrow();
        co_await Delay(pause, TimeBase::Real);
    }
    co_await next();
}

} // namespace

Task<> ErrorHandlingFilter::SendAsync(std::shared_ptr<CallContext> context, Next next)
{
    const auto outcome = co_await Outcome(AttemptAsync(next));
    if (outcome.As<RpcError>())
        std::ignore = InputBlockController::SetAside();
    outcome.Rethrow();
}
