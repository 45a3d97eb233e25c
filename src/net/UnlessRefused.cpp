#include "net/UnlessRefused.h"

#include "assets/downloads/RequestException.h"
#include "engine/services/Toast.h"
#include "engine/tasks/Waits.h"
#include "framework/appbase/Popup.h"
#include "framework/input/WithInput.h"
#include "framework/scene/SceneManager.h"
#include "net/StatusCodeMessageHelper.h"

namespace {

// Tells the player of a refused call, a full disk or a failed download. Other failures are not shown, because they
// would mean nothing to a player.
Task<> ShowFailureAsync(TaskOutcome<> failure)
{
    co_await NextFrame();
    if (failure.As<RpcError>()) {
        // A popup that opens during a change of screen would be closed with the old screen, so this waits until the
        // change is over.
        co_await SceneManager::EndOfLoading(Owner::Program());
        co_return co_await ExplainRefusalAsync(failure);
    }
    const auto* error = failure.As<std::system_error>();
    if (error && error->code() == std::errc::no_space_on_device)
        Toast::Get().Show("儲存空間不足，這次沒有完成。");
    const auto* download = failure.As<Orvel::Network::RequestException>();
    if (download && !download->WasTold()) {
        download->MarkTold();
        Toast::Get().Show("下載還沒有完成，請再試一次。");
    }
}

const HookUp telling(OnForgottenFailure,
                     [](std::exception_ptr failure) { ShowFailureAsync(TaskOutcome<>(failure)).RunInBackground(); });

} // namespace

Task<> ExplainRefusalAsync(TaskOutcome<> failure, std::vector<Refusal> refusals, PopupText title)
{
    const RpcError* error = failure.As<RpcError>();
    if (!error)
        failure.Rethrow();
    if (error->WasTold())
        co_return;
    error->MarkTold();

    const auto known = std::ranges::find_if(refusals, [error](const Refusal& each) { return error->Is(each.Code); });
    const Refusal refusal = known == refusals.end() ? Refusal{error->As<Shared::Services::ApiStatusCode>()} : *known;
    const PopupText message = refusal.Message.value_or(StatusCodeMessageHelper::GetMessage(*error));
    co_await WithInputAsync(
        [&] { return Popup(refusal.Title.value_or(title)).ShowOkPopupAsync(message, refusal.Button); });
}

bool IsLasting(const TaskOutcome<>& failure)
{
    // All codes up to this one are problems with the connection, the session or the server, which do not last.
    constexpr auto LastPassing = Shared::Services::ApiStatusCode::AnotherDeviceLogined;
    if (const RpcError* error = failure.As<RpcError>())
        return error->As<Shared::Services::ApiStatusCode>() > LastPassing;
    const auto* download = failure.As<Orvel::Network::RequestException>();
    return !download || download->Code() == Orvel::Network::RequestException::NotFound;
}

Task<bool> UnlessRefused(Task<> call, std::vector<Refusal> refusals, PopupText title)
{
    const auto outcome = co_await Outcome(std::move(call));
    if (!outcome)
        co_await ExplainRefusalAsync(outcome, std::move(refusals), std::move(title));
    co_return static_cast<bool>(outcome);
}
