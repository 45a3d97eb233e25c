#pragma once

#include "engine/scene/Component.h"
#include "shared/services/TransferRecords.h"

class SNSLoginManagerBase;

namespace Engine {
class Button;
class Label;
} // namespace Engine

// One sign-in service in the issue-transfer popup, with the button that links the account to it or unlinks it.
class IssueTransferElement : public Component {
public:
    // The callback runs after whatever may have changed the link.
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
    // For a service whose identifiers mean something to a person.
    Wired<Label> _userName{this, "_userName", Optional};

    Ref<SNSLoginManagerBase> _loginManager;
    std::function<void()> _cbUpdateUI;
};
