#include "app/account/DateOfBirthSetPopup.h"

#include "core/Strings.h"
#include "engine/app/Clock.h"
#include "engine/text/Label.h"
#include "features/shop/IAPManager.h"
#include "framework/appbase/Popup.h"
#include "framework/appbase/SimplePopup.h"
#include "master/items/ChargeLimitMaster.h"
#include "net/ApiClient.h"
#include "shared/api/IPurchaseService.h"
#include "ui/input/InputField.h"

using namespace Shared::Services;

REGISTER_COMPONENT(DateOfBirthSetPopup, QZVPopupContentBase);

namespace {

Task<> ShowRefusalAsync(const RpcError& error)
{
    const Popup box(CommonTextType::Error);
    if (error.Is(ApiStatusCode::LimitExceed))
        return box.ShowOkPopupAsync(CommonTextType::DateOfBirthAlreadyRegistered, CommonTextType::Close);
    if (error.Is(ApiStatusCode::TermsNotValid))
        return box.ShowOkPopupAsync(CommonTextType::InvalidDateOfBirth, CommonTextType::Close);
    return Popup("確認").ShowApiErrorPopupAsync(error.Status());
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
        CheckDate();
    });
}

void DateOfBirthSetPopup::CheckDate()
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
    const auto question = co_await Orvel::Popup::PopupCreator::CreateAsync<SimplePopup>();
    question->SetTitle(CommonTextType::Confirm);
    co_await question->AddTextAsync(
        Format(CommonTextType::DateOfBirthRegisterConfirm, dateOfBirth.ToString("yyyy年MM月dd日")));
    co_await question->AddTextAsync(CommonTextType::CannotBeChangedAfterwards);
    co_await question->AddCancelButtonAsync();
    const auto decide = co_await question->AddCloseButtonAsync(EnumText(CommonTextType::Decide), true);
    decide->GetButton()->OnClick.Add(this, [this, dateOfBirth] { RegisterAsync(dateOfBirth).Forget(); });
    co_await question->ShowAsync();
}

Task<> DateOfBirthSetPopup::RegisterAsync(Date dateOfBirth)
{
    const auto charge = co_await Outcome(ApiClient::Create<IPurchaseService>().SendDateOfBirthAsync(dateOfBirth));
    if (const auto* error = charge.As<RpcError>())
        co_return co_await ShowRefusalAsync(*error);
    _manager->SetChargeInfo(*charge);
    HideAsync().Forget();
}
