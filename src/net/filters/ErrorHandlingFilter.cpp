#include "net/filters/ErrorHandlingFilter.h"

#include "core/Log.h"
#include "engine/tasks/Waits.h"
#include "framework/input/PopupUnblocker.h"
#include "framework/popup/PopupRoot.h"
#include "net/filters/StatusPopups.h"

namespace {

// In seconds. When the connection was reset, the call is sent again after each of these pauses. The server can usually
// be reached again at once, so the player is told only if the last attempt has failed too.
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
    const PopupUnblocker unblocker;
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
        // Errors that lead to the title screen are logged here, because their popup does not name the cause. For all
        // other errors, the server's log is enough.
        if (LeadsToTitle(*error))
            LOG_WARNING("{}: {}", context->Method.Path, error->what());

        // Lifts all input blocks, so that the player can answer the popup. If the call is sent again, the blocks are
        // restored. If it has failed for good, they are no longer needed, because the failure also ends the code that
        // set them.
        auto othersBlocks = InputBlockController::SetAside();
        const AfterFailure choice = co_await AskPlayerAsync(*error, context->Method.Path);
        if (choice != AfterFailure::NoPopup)
            error->MarkTold();
        if (choice == AfterFailure::ReturnToTitle) {
            PopupRoot::DestroyAllPopups();
            // not awaited, because the title screen makes calls that wait until this one has ended
            _openTitle().Forget();
        }
        if (choice != AfterFailure::Retry)
            outcome.Rethrow();
        othersBlocks.Restore();
    }
}
