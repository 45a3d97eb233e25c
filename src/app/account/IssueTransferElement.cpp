#include "app/account/IssueTransferElement.h"

#include "app/account/TransferSteps.h"
#include "app/account/signin/AppleLoginManager.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/Popup.h"
#include "framework/ui/OnPress.h"
#include "shared/helpers/Collections.h"

REGISTER_COMPONENT(IssueTransferElement);

void IssueTransferElement::Initialize(std::function<void()> cbUpdateUI)
{
    _loginManager = SNSLoginManagerBase::Create(_service, GetNode());
    _cbUpdateUI = std::move(cbUpdateUI);
    OnPress(this, _registerButton, [this] { return LinkAsync(); });
    OnPress(this, _cancelRegisterButton, [this] { return UnlinkAsync(); });
}

void IssueTransferElement::UpdateUI(const Shared::Services::TransferStatus& transferStatus)
{
    const auto type = _loginManager->TransferType();
    // The reply may also list services that are not linked. For these services, `account` is empty.
    const std::string account = Orvel::Extensions::GetOrDefault(transferStatus.ServiceIds, type);
    const bool isLinked = !account.empty();
    _description->SetActive(!isLinked);
    _registerButton->GetNode()->SetActive(!isLinked);
    _cancelDescription->SetActive(isLinked);
    _cancelRegisterButton->GetNode()->SetActive(isLinked);

    if (!_userName)
        return;
    _userName->GetNode()->SetActive(isLinked);
    if (isLinked)
        _userName->SetText(Format(CommonTextType::IssuedTwitterUserName, account));
}

Task<> IssueTransferElement::LinkAsync()
{
    const auto outcome = co_await Outcome(_loginManager->DoRegisterAsync());
    if (const auto* failure = outcome.As<AppleLoginFailureException>()) {
        co_await Popup(CommonTextType::Error)
            .ShowOkPopupAsync(Format(CommonTextType::AppleIssueTransferFailed, failure->Error.Code));
    } else if (!outcome) {
        co_await TransferSteps::ShowRefusalAsync(outcome, _loginManager->TransferType());
    } else {
        co_await TransferSteps::ShowLinkedAsync(_loginManager->TransferType());
    }
    _cbUpdateUI();
}

Task<> IssueTransferElement::UnlinkAsync()
{
    const auto type = _loginManager->TransferType();
    const auto outcome = co_await Outcome(_loginManager->CancelResisterAsync());
    if (outcome)
        co_await Popup().ShowOkPopupAsync(Format(CommonTextType::SNSIssueTransferCanceled, EnumText(type)));
    else
        co_await TransferSteps::ShowRefusalAsync(outcome, type);
    _cbUpdateUI();
}
