#include "net/UnlessRefused.h"

#include "framework/appbase/Popup.h"
#include "framework/input/WithInput.h"
#include "net/StatusCodeMessageHelper.h"

Task<> ExplainRefusalAsync(TaskOutcome<> failure, std::vector<Refusal> refusals)
{
    const RpcError* error = failure.As<RpcError>();
    const auto refusal =
        std::ranges::find_if(refusals, [error](const Refusal& each) { return error && error->Is(each.Code); });
    if (refusal == refusals.end())
        co_return failure.Rethrow();

    const PopupText message = refusal->Message.value_or(StatusCodeMessageHelper::GetMessage(refusal->Code));
    co_await WithInputAsync([&] { return Popup(refusal->Title).ShowOkPopupAsync(message, refusal->Button); });
}

Task<bool> UnlessRefused(Task<> call, std::vector<Refusal> refusals)
{
    const auto outcome = co_await Outcome(std::move(call));
    if (!outcome)
        co_await ExplainRefusalAsync(outcome, std::move(refusals));
    co_return static_cast<bool>(outcome);
}
