#pragma once

#include "engine/scene/Component.h"
#include "shared/services/TransferRecords.h"

class SNSLoginManagerBase;

namespace Engine {
class Button;
class Label;
} // namespace Engine

// The row of one sign-in service in IssueTransferPopup. It has a button that links the account to the service, or
// unlinks it.
class IssueTransferElement : public Component {
public:
    // `cbUpdateUI` is called after each attempt to link or unlink, even when the server has refused it, but not when
    // the player has cancelled it.
    void Initialize(std::function<void()> cbUpdateUI);
    void UpdateUI(const Shared::Services::TransferStatus& transferStatus);

private:
    Task<> LinkAsync();
    Task<> UnlinkAsync();

    Setting<Shared::Services::TransferType> _service{this, "_service"};
    Wired<Node> _description{this, "_description"};
    Wired<Node> _cancelDescription{this, "_cancelDescription"};
    Wired<Button> _registerButton{this, "_registerButton"};
    Wired<Button> _cancelRegisterButton{this, "_cancelRegisterButton"};
    // The player's name at the service. Null for services that do not provide a readable name.
    Wired<Label> _userName{this, "_userName", Optional};

    Ref<SNSLoginManagerBase> _loginManager;
    std::function<void()> _cbUpdateUI;
};
