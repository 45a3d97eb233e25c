#pragma once

#include "app/account/TransferTabs.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/services/TransferRecords.h"

class IssueTransferElement;

namespace Engine {
class Label;
class TextField;
} // namespace Engine

// Prepares the move of the account to another device. It is used on the old device, and issues a transfer code or links
// the account to sign-in services.
class IssueTransferPopup : public QZVPopupContentBase {
public:
    // The task ends when the popup has opened.
    Task<> ShowAsync() override;

private:
    Task<> RequestCheckTransferAlreadyIssuedAsync();
    Task<> InitializeInputCodeAsync();
    bool IsActiveInputCodeButton() const;
    Task<> UpdateUIAsync(bool requestCheckApi);
    void Decide();
    Task<> IssueCodeAsync(std::string password);

    Wired<Tab> _tab{this, "_tab"};
    Wired<Node[]> _tabContents{this, "_tabContents"};
    Wired<TextField> _passwordInput{this, "_passwordInput"};
    Wired<Label> _passwordLimitation{this, "_passwordLimitation"};
    Wired<Node> _inputCodePanel{this, "_inputCodePanel"};
    Wired<Node> _codeRevokingConfirmPanel{this, "_codeRevokingConfirmPanel"};
    Wired<IssueTransferElement> _apple{this, "_apple"};
    Wired<IssueTransferElement> _twitter{this, "_twitter"};

    TransferTabs::TabType _currentTabType{};
    Ref<ButtonElement> _decideCodeButton;
    Shared::Services::TransferStatus _transferStatus;
};
