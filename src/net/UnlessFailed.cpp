#include "net/UnlessFailed.h"

#include "engine/net/RpcError.h"
#include "framework/appbase/Popup.h"
#include "net/filters/StatusPopups.h"

Task<bool> UnlessFailed(Task<> call)
{
    const auto outcome = co_await Outcome(std::move(call));
    if (outcome)
        co_return true;
    const RpcError* refusal = outcome.As<RpcError>();
    if (!refusal)
        outcome.Rethrow();
    if (!HasStatusPopup(*refusal) && !refusal->Is(Shared::Services::ApiStatusCode::TemporaryUnavailable))
        co_await Popup().ShowApiErrorPopupAsync(refusal->Status());
    co_return false;
}
