#pragma once

#include "engine/tasks/Completion.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/services/TransferRecords.h"

namespace Engine {
class Label;
}

// Shows the account that the server has found, and asks whether to move it to this device or, with
// `isOverwriteRegister`, whether its link to a sign-in service may go to the player's own account. The popup only asks:
// the caller acts on the answer, and then hides the popup.
class TransferConfirmationPopup : public QZVPopupContentBase {
public:
    // The task completes once the popup has opened.
    Task<> ShowAsync(std::string userName, int level, Shared::Services::TransferType transferType,
                     bool isOverwriteRegister);

    // Completes when the player accepts, and ends as cancelled when the player declines.
    Task<> AcceptTransferTask() const { return _taskSource.Get(); }

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<Label> _userName{this, "_userName"};
    Wired<Label> _level{this, "_level"};
    Wired<Label> _description{this, "_description"};
    Wired<Node> _warning{this, "_warning"};
    Completion<> _taskSource{this};
};
