#pragma once

#include "engine/tasks/Completion.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/services/TransferRecords.h"

namespace Engine {
class Label;
}

// Shows the account that the server has found, before it is taken over or loses its link. It only asks: the caller
// acts, and then hides it.
class TransferConfirmationPopup : public QZVPopupContentBase {
public:
    // Done when it has opened.
    Task<> ShowAsync(std::string userName, int level, Shared::Services::TransferType transferType,
                     bool isOverwriteRegister);

    // Cancelled when the player declines.
    Task<> AcceptTransferTask() const { return _taskSource.Get(); }

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<Label> _userName{this, "_userName"};
    Wired<Label> _level{this, "_level"};
    Wired<Label> _description{this, "_description"};
    Wired<Node> _warning{this, "_warning"};
    Completion<> _taskSource{this};
};
