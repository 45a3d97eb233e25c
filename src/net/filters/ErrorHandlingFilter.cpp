#include "net/filters/ErrorHandlingFilter.h"

#include "engine/tasks/Waits.h"
#include "framework/input/RoomToAnswer.h"
#include "framework/popup/PopupRoot.h"
#include "net/filters/StatusPopups.h"

namespace {

// A reset connection is usually back at once, so the player hears of it only after these pauses have not helped.
constexpr std::array SilentRetryPauses{0.5f, 1.0f, 2.0f};

bool IsReset(const RpcError* error)
{
    return error && error->Status() == RpcStatus::Unavailable && error->Detail() == RpcError::ConnectionReset;
}

Task<> AttemptAsync(CallFilter::Next next, Shared::Services::MethodMark mark)
{
    const auto block = mark == Shared::Services::LeavesInputFree ? InputBlockController::DisposeObject()
                                                                 : InputBlockController::BlockWithUsing();
    for (const float pause : SilentRetryPauses) {
        const auto outcome = co_await Outcome(next());
        if (!IsReset(outcome.As<RpcError>()))
            co_return outcome.Rethrow();
        co_await Delay(pause, TimeBase::Real);
    }
    co_await next();
}

Task<AfterFailure> AskPlayerAsync(RpcError error, std::string callPath)
{
    const RoomToAnswer room;
    co_return co_await ShowStatusPopupAsync(error, callPath);
}

} // namespace

Task<> ErrorHandlingFilter::SendAsync(std::shared_ptr<CallContext> context, Next next)
{
    for (;;) {
        const auto outcome = co_await Outcome(AttemptAsync(next, context->Method.Mark));
        const RpcError* error = outcome.As<RpcError>();
        if (!error)
            co_return outcome.Rethrow();

        OnFailure.Invoke(context->Method.Path, *error);

        // The blocks come back only for a retry. After a failure their holders' flows are over or about to be.
        auto othersBlocks = InputBlockController::SetAside();
        const AfterFailure choice = co_await AskPlayerAsync(*error, context->Method.Path);
        if (choice != AfterFailure::Untold)
            error->MarkTold();
        if (choice == AfterFailure::ReturnToTitle) {
            PopupRoot::DestroyAllPopups();
            _openTitle().Forget(); // not awaited: the title's own calls wait for this one to end
        }
        if (choice != AfterFailure::Retry)
            outcome.Rethrow();
        othersBlocks.Restore();
    }
}
