#include "app/account/DateOfBirthSetPopup.h"
#include "app/account/IssueTransferPopup.h"
#include "app/account/TitleMenuPopup.h"
#include "app/account/TransferCodeIssuedPopup.h"
#include "app/account/TransferConfirmationPopup.h"
#include "app/support/ContactPopup.h"
#include "app/support/RecoveryRequestPopup.h"
#include "engine/scene/Operation.h"
#include "engine/widgets/Toggle.h"
#include "features/shop/ChargeErrorPopup.h"
#include "features/shop/IAPManager.h"
#include "features/shop/boxes/DailyBoxAlertPopup.h"
#include "framework/popup/OpenPopup.h"
#include "shared/helpers/DateTimeHelper.h"

using Orvel::Popup::PopupCreator::CreateAsync;
using Shared::Services::TransferType;

namespace {

template <class T, class... Arguments> Task<> OpenAsync(Arguments... arguments)
{
    const Ref<T> popup = co_await CreateAsync<T>();
    co_await popup->ShowAsync(arguments...);
}

template <class T, class... Arguments> std::function<void()> Opening(Arguments... arguments)
{
    return [arguments...] { OpenAsync<T>(arguments...).Forget(); };
}

// Shows the popup that asks for confirmation of an account transfer, and closes it when the player has agreed. In the
// game, the popup stays open until the transfer is done.
Task<> ConfirmAsync(TransferType type, bool isOverwriteRegister)
{
    const auto popup = co_await CreateAsync<TransferConfirmationPopup>();
    co_await popup->ShowAsync("第九十九階的送電員", 128, type, isOverwriteRegister);
    co_await popup->AcceptTransferTask();
    co_await popup->HideAsync();
}

Shared::Services::HomeDailyBoxData BoxUntil(Date end)
{
    return {"早餐盒", end};
}

std::shared_ptr<IAPManager> ManagerOf(int age)
{
    Shared::Services::PurchaseItems items;
    items.Charge = {.Age = age, .ChargeThisMonth = 4'800};
    return std::make_shared<IAPManager>(std::move(items));
}

const std::string SampleCode = "WM7K4XQ2HD9RBT5A";
const std::string SamplePassword = "Downstairs99";

} // namespace

// The gallery page for the popups of the player's account, such as those for a transfer. The popups call the server, as
// in the game.
class AccountPage : public Component {
protected:
    void OnWake() override
    {
        _signIn->SetSilently(TransferTabs::OffersSignIn);
        _signIn->OnChanged.Add(this, [](bool isOn) { TransferTabs::OffersSignIn = isOn; });
    }

private:
    Wired<Toggle> _signIn{this, "_signIn"};

    Operation _menu{this, "menu", Opening<TitleMenuPopup>()};
    Operation _issue{this, "issue", Opening<IssueTransferPopup>()};
    Operation _confirm{this, "confirm", [] { ConfirmAsync(TransferType::Code, false).Forget(); }};
    Operation _overwrite{this, "overwrite", [] { ConfirmAsync(TransferType::Twitter, true).Forget(); }};
    Operation _issued{this, "issued", Opening<TransferCodeIssuedPopup>(SampleCode, SamplePassword)};
    Operation _migration{this, "migration", Opening<MigrationCodeIssuedPopup>(SampleCode, SamplePassword)};
    Operation _birth{this, "birth", Opening<DateOfBirthSetPopup>(std::make_shared<IAPManager>())};
    Operation _limit{this, "limit", Opening<ChargeErrorPopup>(ManagerOf(15))};
    Operation _box{this, "box", [] {
                       OpenPopupAsync<DailyBoxAlertPopup>(301, BoxUntil(DateTimeHelper::Now().AddDays(1))).Forget();
                   }};
    Operation _boxOver{this, "boxOver",
                       [] { OpenPopupAsync<DailyBoxAlertPopup>(301, BoxUntil(DateTimeHelper::Now())).Forget(); }};
    Operation _contact{this, "contact", Opening<ContactPopup>()};
    Operation _recovery{this, "recovery", Opening<RecoveryRequestPopup>()};
};

REGISTER_COMPONENT(AccountPage);
