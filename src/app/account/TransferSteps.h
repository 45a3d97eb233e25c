#pragma once

#include "engine/tasks/Task.h"
#include "shared/services/TransferRecords.h"

namespace Orvel::Popup {
class PopupContentBase;
}

// Steps for moving an account to this device, and for linking it to a sign-in service.
namespace TransferSteps {

// Shows the account in a TransferConfirmationPopup, and calls `act` when the player accepts. Afterwards the popup is
// closed, even if `act` has failed. If the player declines, the task is cancelled.
Task<> ConfirmAsync(Shared::Services::TransferUserInfo account, Shared::Services::TransferType type,
                    bool isOverwriteRegister, std::function<Task<>()> act);

// Calls ConfirmAsync(), and then moves the account to this device. From then on, only the new token can log in to the
// account, so the token is saved at once.
Task<> TakeOverAsync(Shared::Services::TransferUserInfo account, Shared::Services::TransferType type);
// Tells the player that the transfer is complete, hides `menu` if it is not null, and loads the title screen again.
Task<> RestartAsync(Ref<Orvel::Popup::PopupContentBase> menu = {});

Task<> ShowLinkedAsync(Shared::Services::TransferType type);
// If the server has refused the request, tells the player why. Otherwise throws the error again.
Task<> ShowRefusalAsync(TaskOutcome<> failure, Shared::Services::TransferType type);

} // namespace TransferSteps
