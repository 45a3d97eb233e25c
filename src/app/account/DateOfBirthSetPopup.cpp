#include "app/account/DateOfBirthSetPopup.h"

#include "core/Strings.h"
#include "engine/app/Clock.h"
#include "engine/text/Label.h"
#include "features/shop/IAPManager.h"
#include "framework/appbase/ConfirmLoss.h"
#include "master/items/ChargeLimitMaster.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/api/IPurchaseService.h"
#include "ui/input/InputField.h"

using namespace Shared::Services;

REGISTER_COMPONENT(DateOfBirthSetPopup, QZVPopupContentBase);

namespace {

std::vector<Refusal> Refusals()
{
    using enum CommonTextType;
    return {{ApiStatusCode::LimitExceed, DateOfBirthAlreadyRegistered, Error, Close},
            {ApiStatusCode::TermsNotValid, InvalidDateOfBirth, Error, Close}};
}

} // namespace

Task<> DateOfBirthSetPopup::ShowAsync(std::shared_ptr<IAPManager> manager)
{
    _manager = std::move(manager);
    SetTitle(CommonTextType::RegisterDateOfBirth);
    _chargeLimitText->SetText(ChargeLimitMaster::GetChargeLimitInfo());

    co_await AddCancelButtonAsync();
    _decideButton =
        co_await AddButtonAsync(CommonTextType::Decide, [this] { return ConfirmAsync(_dateOfBirth.value()); });
    _decideButton->SetInteractable(false);

    KeepWithin(_yearInputField, EarliestYearOfBirth, Clock::LocalNow().Year());
    KeepWithin(_monthInputField, 1, 12);
    KeepWithin(_dayInputField, 1, 31);
    co_await ShowAsync();
}

void DateOfBirthSetPopup::KeepWithin(Ref<InputField> field, int lowest, int highest)
{
    field->OnEndEdit().Subscribe(this, [=, this](const std::string& text) {
        const auto number = ParseInt(text);
        if (!number || *number < lowest || *number > highest)
            field->SetText("");
        UpdateDateOfBirth();
    });
}

void DateOfBirthSetPopup::UpdateDateOfBirth()
{
    const auto year = ParseInt(_yearInputField->Text());
    const auto month = ParseInt(_monthInputField->Text());
    const auto day = ParseInt(_dayInputField->Text());

    _dateOfBirth.reset();
    if (year && month && day) {
        if (*day <= Date::DaysInMonth(*year, *month))
            _dateOfBirth = Date(*year, *month, *day);
        else
            _dayInputField->SetText("");
    }
    _decideButton->SetInteractable(_dateOfBirth.has_value());
}

Task<> DateOfBirthSetPopup::ConfirmAsync(Date dateOfBirth)
{
    const std::string question =
        Format(CommonTextType::DateOfBirthRegisterConfirm, dateOfBirth.ToString("yyyy年MM月dd日"));
    if (co_await ConfirmLossAsync("確認", question + "\n\n" + GetText(CommonTextType::CannotBeChangedAfterwards),
                                  "取消", CommonTextType::Decide))
        co_await RegisterAsync(dateOfBirth);
}

Task<> DateOfBirthSetPopup::RegisterAsync(Date dateOfBirth)
{
    const auto charge =
        co_await UnlessRefused(ApiClient::Create<IPurchaseService>().SendDateOfBirthAsync(dateOfBirth), Refusals());
    if (!charge)
        co_return;
    _manager->SetChargeInfo(*charge);
    HideAsync().Forget();
}
