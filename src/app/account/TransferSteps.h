#pragma once

#include "engine/tasks/Task.h"
#include "shared/services/TransferRecords.h"

namespace Orvel::Popup {
class PopupContentBase;
}

// What all ways of moving or linking an account have in common.
namespace TransferSteps {

// Shows the account, and runs `act` once the player has accepted it. The popup closes however that ends; when the
// player declines, the task ends as cancelled.
Task<> ConfirmAsync(Shared::Services::TransferUserInfo account, Shared::Services::TransferType type,
                    bool isOverwriteRegister, std::function<Task<>()> act);

// Confirms in that way, and takes the account over. Its token is stored as soon as it arrives, for by then the former
// device has lost the account.
Task<> TakeOverAsync(Shared::Services::TransferUserInfo account, Shared::Services::TransferType type);
// Tells that the transfer is done, hides the menu if there is one, and opens the title anew.
Task<> RestartAsync(Ref<Orvel::Popup::PopupContentBase> menu = {});

Task<> ShowLinkedAsync(Shared::Services::TransferType type);
// What is no refusal is thrown again.
Task<> ShowRefusalAsync(TaskOutcome<> failure, Shared::Services::TransferType type);

} // namespace TransferSteps
