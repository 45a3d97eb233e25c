#pragma once

#include "engine/tasks/Completion.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/services/TransferRecords.h"

namespace Engine {
class Label;
}

// Shows an account that the server has found, and asks whether to move it to this device.
//
// With `isOverwriteRegister`, the popup shows the account to which a sign-in service is already linked. It asks whether
// to link the service to the player's own account instead.
//
// The popup only asks. The caller has to do what the player has accepted, and then to hide the popup.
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
