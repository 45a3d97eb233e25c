#include "app/account/TransferPopup.h"

#include "app/account/TitleMenuPopup.h"
#include "app/account/TransferSteps.h"
#include "app/account/TransferTabs.h"
#include "app/account/signin/AppleLoginManager.h"
#include "app/login/LoginSaveData.h"
#include "engine/widgets/TextField.h"
#include "framework/appbase/Popup.h"
#include "framework/ui/OnPress.h"
#include "net/ApiClient.h"
#include "shared/api/ITransferService.h"
#include "shared/consts/Consts.h"
#include "ui/input/InputFieldAttention.h"
#include "ui/tabs/Tab.h"

using namespace Shared::Services;
using Shared::Consts::TransferConsts;
using TransferTabs::TabType;

REGISTER_COMPONENT(TransferPopup, QZVPopupContentBase);

namespace {

Task<> FindAndTakeOverAsync(Ref<TransferPopup> form, std::string code, std::string password)
{
    const TransferUserInfo account = co_await ApiClient::Create<ITransferService>().GetTransferUserInfoByCodeAsync(
        code, password, LoginSaveData::Instance().TokenIfAny());
    co_await form->HideAsync();
    co_await TransferSteps::TakeOverAsync(account, TransferType::Code);
}

// The owner of this coroutine is `menu` and not `form`. `form` is destroyed when it is hidden, which would end the
// coroutine before the transfer is complete.
Task<> TransferByCodeAsync(Component& menu, Ref<TransferPopup> form, std::string code, std::string password)
{
    const auto outcome = co_await Outcome(FindAndTakeOverAsync(form, code, password));
    if (!outcome)
        co_return co_await TransferSteps::ShowRefusalAsync(outcome, TransferType::Code);
    TransferSteps::RestartAsync(Ref(&menu).As<TitleMenuPopup>()).Forget();
}

Task<> HideAndRestartAsync(Ref<TransferPopup> form, Ref<TitleMenuPopup> menu)
{
    co_await form->HideAsync();
    co_await TransferSteps::RestartAsync(menu);
}

} // namespace

Task<> TransferPopup::ShowAsync(Ref<TitleMenuPopup> menuPopup)
{
    _menuPopup = menuPopup;
    _appleLoginManager = SNSLoginManagerBase::Create(TransferType::Apple, GetNode());
    _twitterLoginManager = SNSLoginManagerBase::Create(TransferType::Twitter, GetNode());
    SetTitle(CommonTextType::TransferData);
    co_await AddCancelButtonAsync();

    _decideButton = co_await AddBottomButtonAsync(true);
    _decideButton->SetText(EnumText(CommonTextType::Decide));
    OnPress(this, _decideButton->GetButton(), [this] {
        return TransferByCodeAsync(*_menuPopup, this, _transferCodeInput->Text(), _passwordInput->Text());
    });
    SetUpInputs();

    OnPress(this, _signInWithAppleButton, [this] { return TransferBySignInAsync(_appleLoginManager); });
    OnPress(this, _twitterButton, [this] { return TransferBySignInAsync(_twitterLoginManager); });
    TransferTabs::SetUp(_tab, "引繼碼的輸入", _tabContents).Subscribe(this, [this](TabType tab) {
        _decideButton->GetNode()->SetActive(tab == TabType::InputCode);
    });

    co_await ShowAsync();
}

void TransferPopup::SetUpInputs()
{
    _transferCodeInput->SetLimit(TransferConsts::TransferCodeLength);
    InputFieldAttention::Set(_transferCodeInput, EnumText(CommonTextType::TransferCode),
                             TransferConsts::TransferCodeLength);
    _passwordInput->SetLimit(TransferConsts::TransferPasswordMaxLength);
    InputFieldAttention::Set(_passwordInput, EnumText(CommonTextType::Password),
                             TransferConsts::TransferPasswordMaxLength, TransferConsts::TransferPasswordMinLength);

    _transferCodeInput->OnChanged.Add(this, [this] { UpdateDecideButton(); });
    _passwordInput->OnChanged.Add(this, [this] { UpdateDecideButton(); });
    UpdateDecideButton();
}

void TransferPopup::UpdateDecideButton()
{
    _decideButton->GetButton()->SetInteractable(
        std::ssize(_transferCodeInput->Text()) == TransferConsts::TransferCodeLength
        && std::ssize(_passwordInput->Text()) >= TransferConsts::TransferPasswordMinLength);
}

Task<> TransferPopup::TransferBySignInAsync(Ref<SNSLoginManagerBase> manager)
{
    const auto outcome = co_await Outcome(manager->DoTransferAsync());
    if (const auto* failure = outcome.As<AppleLoginFailureException>()) {
        co_await Popup(CommonTextType::Error)
            .ShowOkPopupAsync(Format(CommonTextType::AppleTransferFailed, failure->Error.Code));
    } else if (!outcome) {
        co_await TransferSteps::ShowRefusalAsync(outcome, manager->TransferType());
    } else {
        HideAndRestartAsync(this, _menuPopup).Forget();
    }
}
