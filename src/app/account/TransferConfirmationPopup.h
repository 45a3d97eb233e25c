#pragma once

#include "engine/tasks/Completion.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/services/TransferRecords.h"

namespace Engine {
class Label;
}

// Shows an account that the server has found, and asks whether to continue. Normally the question is whether to move
// this account to the device. With `isOverwriteRegister`, the account is linked to a sign-in service, and the question
// is whether the service should be linked to the player's own account instead. The caller has to do what the player has
// accepted, and then to hide the popup.
class TransferConfirmationPopup : public QZVPopupContentBase {
public:
    // The task ends when the popup has opened.
    Task<> ShowAsync(std::string userName, int level, Shared::Services::TransferType transferType,
                     bool isOverwriteRegister);

    // The task ends when the player accepts. It is cancelled when the player declines.
    Task<> AcceptTransferTask() const { return _taskSource.Get(); }

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<Label> _userName{this, "_userName"};
    Wired<Label> _level{this, "_level"};
    Wired<Label> _description{this, "_description"};
    Wired<Node> _warning{this, "_warning"};
    Completion<> _taskSource{this};
};
