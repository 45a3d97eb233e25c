#include "app/account/IssueTransferPopup.h"

#include "app/account/IssueTransferElement.h"
#include "app/account/TransferCodeIssuedPopup.h"
#include "engine/text/Label.h"
#include "engine/widgets/TextField.h"
#include "framework/ui/OnPress.h"
#include "net/ApiClient.h"
#include "shared/api/ITransferService.h"
#include "shared/consts/Consts.h"
#include "ui/input/InputFieldAttention.h"
#include "ui/tabs/Tab.h"

using namespace Shared::Services;
using Shared::Consts::TransferConsts;
using TransferTabs::TabType;

REGISTER_COMPONENT(IssueTransferPopup, QZVPopupContentBase);

Task<> IssueTransferPopup::ShowAsync()
{
    co_await PrepareAsync(RequestCheckTransferAlreadyIssuedAsync());
    SetTitle(CommonTextType::TransferData);
    co_await InitializeInputCodeAsync();

    const auto refresh = [this] { UpdateUIAsync(true).RunInBackground(); };
    _apple->Initialize(refresh);
    _twitter->Initialize(refresh);

    TransferTabs::SetUp(_tab, "引繼碼發行", _tabContents).Subscribe(this, [this](TabType tab) {
        _currentTabType = tab;
        UpdateUIAsync(false).Forget();
    });
    co_await QZVPopupContentBase::ShowAsync();
}

Task<> IssueTransferPopup::RequestCheckTransferAlreadyIssuedAsync()
{
    _transferStatus = co_await ApiClient::Create<ITransferService>().GetTransferStatusAsync();
}

Task<> IssueTransferPopup::InitializeInputCodeAsync()
{
    co_await AddCancelButtonAsync();
    _decideCodeButton = co_await AddBottomButtonAsync(true);
    OnPress(this, _decideCodeButton->GetButton(), [this] { Decide(); });

    constexpr int shortest = TransferConsts::TransferPasswordMinLength;
    constexpr int longest = TransferConsts::TransferPasswordMaxLength;
    _passwordLimitation->SetText(Format(CommonTextType::PasswordLimitation, shortest, longest));
    _passwordInput->SetLimit(longest);
    InputFieldAttention::Set(_passwordInput, GetText(CommonTextType::Password), longest, shortest);
    _passwordInput->OnChanged.Add(this, [this] { UpdateUIAsync(false).Forget(); });
}

bool IssueTransferPopup::IsActiveInputCodeButton() const
{
    return std::ssize(_passwordInput->Text()) >= TransferConsts::TransferPasswordMinLength;
}

Task<> IssueTransferPopup::UpdateUIAsync(bool requestCheckApi)
{
    if (requestCheckApi)
        co_await RequestCheckTransferAlreadyIssuedAsync();

    const bool isIssued = _transferStatus.IsCodeIssued;
    _inputCodePanel->SetActive(!isIssued);
    _codeRevokingConfirmPanel->SetActive(isIssued);
    _decideCodeButton->GetNode()->SetActive(_currentTabType == TabType::InputCode);
    _decideCodeButton->SetText(GetText(isIssued ? CommonTextType::Reissue : CommonTextType::Decide));
    _decideCodeButton->GetButton()->SetInteractable(isIssued || IsActiveInputCodeButton());

    _apple->UpdateUI(_transferStatus);
    _twitter->UpdateUI(_transferStatus);
}

void IssueTransferPopup::Decide()
{
    if (!_transferStatus.IsCodeIssued)
        return IssueCodeAsync(_passwordInput->Text()).Forget();

    // Shows the password field again, so that the player can choose a password for a new code. The old code stays valid
    // until the new one is issued.
    _transferStatus.IsCodeIssued = false;
    _passwordInput->SetSilently("");
    UpdateUIAsync(false).Forget();
}

Task<> IssueTransferPopup::IssueCodeAsync(std::string password)
{
    const std::string code =
        co_await ApiClient::Create<ITransferService>().CreateTransferCodeAsync(password, TransferType::Code);
    const auto issued = co_await Orvel::Popup::PopupCreator::CreateAsync<TransferCodeIssuedPopup>();
    issued->OnHide.Add(this, [this] { UpdateUIAsync(true).RunInBackground(); });
    co_await issued->ShowAsync(code, password);
}
