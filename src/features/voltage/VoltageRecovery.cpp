#include "features/voltage/VoltageRecovery.h"

#include "features/voltage/VoltageRecoveryDiamondSelectPopup.h"
#include "features/voltage/VoltageRecoveryItemSelectPopUp.h"
#include "features/voltage/VoltageRecoveryMethodSelectPopup.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/OpenPopup.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"
#include "shared/api/IUserService.h"
#include "shared/helpers/CommonValueType.h"

using namespace Shared::Services;
namespace PopupCreator = Orvel::Popup::PopupCreator;

namespace {

// Asks the server to use up these items and to recover stamina with them. Then tells the player the result. Returns
// false when the server refuses.
Task<bool> RecoverAsync(OrderedMap<int, int> useStocks)
{
    const int before = Player::Data->Voltage.GetCurrentValue();
    const int most = CommonValueTypeExtensions::GetValue(CommonValueType::VoltageMaxAllowCount);
    const std::vector<Refusal> refusals{
        {ApiStatusCode::LimitExceed, Format(CommonTextType::VoltageCanBeRecoveredUpTo, most)},
        {ApiStatusCode::TermsNotValid, CommonTextType::ProcessInterruptedDueToDateChanged},
    };
    if (!co_await UnlessRefused(Merged(ApiClient::Create<IUserService>().RecoveryVoltageAsync(useStocks)), refusals))
        co_return false;

    const int gained = Player::Data->Voltage.GetCurrentValue() - before;
    co_await Popup(CommonTextType::VoltageRecovery).ShowOkPopupAsync(Format(CommonTextType::VoltageRecovered, gained));
    co_return true;
}

} // namespace

Task<VoltageRecoveryOutcome> RunVoltageRecoveryAsync(bool showRehearsalButton, bool isMultiLiveNow)
{
    const auto count = co_await UnlessRefused(ApiClient::Create<IUserService>().GetTodayVoltageDiamondCountAsync());
    if (!count)
        co_return {};
    const VoltageRecoveryChoices choice =
        co_await OpenPopupAsync<VoltageRecoveryMethodSelectPopup>(*count, showRehearsalButton);

    OrderedMap<int, int> useStocks;
    if (choice == VoltageRecoveryChoices::UseItem) {
        const auto items = co_await PopupCreator::CreateAsync<VoltageRecoveryItemSelectPopUp>();
        useStocks = co_await items->ChooseAsync();
    } else if (choice == VoltageRecoveryChoices::UseDiamond) {
        useStocks = co_await OpenPopupAsync<VoltageRecoveryDiamondSelectPopup>(*count, isMultiLiveNow);
    }
    if (useStocks.empty())
        co_return {choice, false};
    co_return {choice, co_await RecoverAsync(std::move(useStocks))};
}
