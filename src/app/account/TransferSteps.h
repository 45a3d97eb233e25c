#pragma once

#include "engine/tasks/Task.h"
#include "shared/services/TransferRecords.h"

namespace Orvel::Popup {
class PopupContentBase;
}

// The steps that all ways of moving or linking an account share.
namespace TransferSteps {

// Shows the account in a TransferConfirmationPopup, and runs `act` once the player has accepted. The popup closes
// whether `act` succeeds or fails. When the player declines, the task ends as cancelled.
Task<> ConfirmAsync(Shared::Services::TransferUserInfo account, Shared::Services::TransferType type,
                    bool isOverwriteRegister, std::function<Task<>()> act);

// Asks by ConfirmAsync, then moves the account to this device. The account's new token is stored as soon as it arrives,
// because the old device has lost the account by then.
Task<> TakeOverAsync(Shared::Services::TransferUserInfo account, Shared::Services::TransferType type);
// Tells the player that the transfer is done, hides the menu if there is one, and loads the title screen again.
Task<> RestartAsync(Ref<Orvel::Popup::PopupContentBase> menu = {});

Task<> ShowLinkedAsync(Shared::Services::TransferType type);
// Tells the player why the server has refused. Any other error is thrown again.
Task<> ShowRefusalAsync(TaskOutcome<> failure, Shared::Services::TransferType type);

} // namespace TransferSteps
