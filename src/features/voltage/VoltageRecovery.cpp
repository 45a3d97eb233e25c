#include "features/voltage/VoltageRecovery.h"

#include "features/voltage/VoltageRecoveryDiamondSelectPopup.h"
#include "features/voltage/VoltageRecoveryItemSelectPopUp.h"
#include "features/voltage/VoltageRecoveryMethodSelectPopup.h"
#include "framework/appbase/Popup.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IUserService.h"
#include "shared/helpers/CommonValueType.h"

using namespace Shared::Services;
namespace PopupCreator = Orvel::Popup::PopupCreator;

namespace {

Task<> ExplainRefusalAsync(RpcError error)
{
    if (error.Is(ApiStatusCode::LimitExceed)) {
        const int most = CommonValueTypeExtensions::GetValue(CommonValueType::VoltageMaxAllowCount);
        co_await Popup("確認").ShowOkPopupAsync(Format(CommonTextType::VoltageCanBeRecoveredUpTo, most));
    } else if (error.Is(ApiStatusCode::TermsNotValid)) {
        co_await Popup("確認").ShowOkCancelPopupAsync(CommonTextType::ProcessInterruptedDueToDateChanged);
    }
}

// False when the server refuses.
Task<bool> RecoverAsync(OrderedMap<int, int> useStocks)
{
    const int before = Player::Data->Voltage.GetCurrentValue();
    const auto reply = co_await Outcome(ApiClient::Create<IUserService>().RecoveryVoltageAsync(useStocks));
    if (const auto error = reply.As<RpcError>()) {
        co_await ExplainRefusalAsync(*error);
        co_return false;
    }
    if (!reply)
        reply.Rethrow();

    Player::Data->Voltage = reply->Voltage;
    Player::UpdateStocks(reply->Stocks);
    const int gained = Player::Data->Voltage.GetCurrentValue() - before;
    co_await Popup(CommonTextType::VoltageRecovery).ShowOkPopupAsync(Format(CommonTextType::VoltageRecovered, gained));
    co_return true;
}

} // namespace

Task<VoltageRecoveryOutcome> RunVoltageRecoveryAsync(bool showRehearsalButton, bool isMultiLiveNow)
{
    const int count = co_await ApiClient::Create<IUserService>().GetTodayVoltageDiamondCountAsync();
    const auto methods = co_await PopupCreator::CreateAsync<VoltageRecoveryMethodSelectPopup>();
    const VoltageRecoveryChoices choice = co_await methods->ShowAsync(count, showRehearsalButton);

    OrderedMap<int, int> useStocks;
    if (choice == VoltageRecoveryChoices::UseItem) {
        const auto items = co_await PopupCreator::CreateAsync<VoltageRecoveryItemSelectPopUp>();
        useStocks = co_await items->ChooseAsync();
    } else if (choice == VoltageRecoveryChoices::UseDiamond) {
        const auto diamonds = co_await PopupCreator::CreateAsync<VoltageRecoveryDiamondSelectPopup>();
        useStocks = co_await diamonds->ShowAsync(count, isMultiLiveNow);
    }
    if (useStocks.empty())
        co_return {choice, false};
    co_return {choice, co_await RecoverAsync(std::move(useStocks))};
}
