#include "features/profile/friends/FriendButtonExecutor.h"

#include "engine/text/Markup.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/appbase/Popup.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/api/IFriendService.h"

using FriendButtonExecutor::ButtonType;
using Shared::Objects::FriendStatus;
using namespace Shared::Services;

namespace {

struct FriendActionTexts {
    std::optional<CommonTextType> Question;
    CommonTextType Success;
};

FriendActionTexts TextsOf(ButtonType button)
{
    using enum CommonTextType;
    switch (button) {
    case ButtonType::Release:
        return {FriendDeleteConfirm, FriendDeleted};
    case ButtonType::Cancel:
        return {FriendRequestCancelConfirm, FriendRequestCanceled};
    case ButtonType::Approve:
        return {FriendRequestApproveConfirm, FriendRequestApproved};
    case ButtonType::Deny:
        return {FriendRequestRejectConfirm, FriendRequestRejected};
    case ButtonType::Request:
        break;
    }
    return {std::nullopt, FriendRequestSent};
}

Task<bool> ConfirmAsync(std::string title, ButtonType button, CommonTextType question)
{
    return button == ButtonType::Approve ? Popup(title).ShowOkCancelPopupAsync(question)
                                         : ConfirmLossAsync(title, question);
}

Task<FriendStatus> CallAsync(std::int64_t id, ButtonType button)
{
    const auto service = ApiClient::Create<IFriendService>();
    if (button == ButtonType::Request || button == ButtonType::Approve)
        co_return (co_await service.SendFriendRequestAsync(id, button == ButtonType::Approve)).Status;
    if (button == ButtonType::Release)
        co_await service.DeleteFriendAsync(id);
    else
        co_await service.CancelFriendRequestAsync(id);
    co_return FriendStatus::None;
}

// Returns the friend status that follows from a refusal. The server refuses a call, for example, when the other player
// has ended the friendship meanwhile.
FriendStatus StatusAfter(ApiStatusCode refusal, FriendStatus before)
{
    using enum ApiStatusCode;
    switch (refusal) {
    case PlayerDataNotFound:
    case FriendRequestIsNotRegistered:
    case FriendRequestDenied:
    case FriendNotFound:
        return FriendStatus::None;
    case FriendRequestAlreadySent:
        return FriendStatus::Sent;
    case FriendAlreadyAccepted:
        return FriendStatus::Friend;
    default:
        return before;
    }
}

} // namespace

Task<FriendStatus> FriendButtonExecutor::ExecuteButtonAsync(std::int64_t id, std::string name, ButtonType buttonType,
                                                            FriendStatus status)
{
    const std::string title = EscapeMarkup(name);
    const auto [question, success] = TextsOf(buttonType);
    if (question && !co_await ConfirmAsync(title, buttonType, *question))
        co_return status;

    const auto outcome = co_await Outcome(CallAsync(id, buttonType));
    if (const RpcError* error = outcome.As<RpcError>()) {
        const FriendStatus after = StatusAfter(error->As<ApiStatusCode>(), status);
        std::vector<Refusal> refusals;
        if (buttonType == ButtonType::Release)
            refusals = {{ApiStatusCode::FriendNotFound, "你們已經不是好友了。"}};
        co_await ExplainRefusalAsync(outcome, refusals, CommonTextType::Error);
        co_return after;
    }
    outcome.Rethrow();
    // If the other player had already sent a friend request, the two players are friends now.
    const bool isCrossed = buttonType == ButtonType::Request && *outcome == FriendStatus::Friend;
    co_await Popup(title).ShowOkPopupAsync(isCrossed ? CommonTextType::FriendRequestApproved : success);
    co_return *outcome;
}
