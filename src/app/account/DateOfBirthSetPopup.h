#pragma once

#include "core/Date.h"
#include "framework/appbase/QZVPopupContentBase.h"

class IAPManager;
class InputField;

namespace Engine {
class Label;
}

// Asks the player for the date of birth, which cannot be changed later. The age determines how much the player may
// spend in a month.
class DateOfBirthSetPopup : public QZVPopupContentBase {
public:
    // The task ends when the popup has opened. When the server has accepted the date, `manager` gets the player's age
    // and the amount that the player has spent this month.
    Task<> ShowAsync(std::shared_ptr<IAPManager> manager);

private:
    using QZVPopupContentBase::ShowAsync;

    void KeepWithin(Ref<InputField> field, int lowest, int highest);
    // Reads the date from the three fields. Clears the day if the month does not have it.
    void UpdateDateOfBirth();
    Task<> ConfirmAsync(Date dateOfBirth);
    Task<> RegisterAsync(Date dateOfBirth);

    Wired<InputField> _yearInputField{this, "_yearInputField"};
    Wired<InputField> _monthInputField{this, "_monthInputField"};
    Wired<InputField> _dayInputField{this, "_dayInputField"};
    Wired<Label> _chargeLimitText{this, "_chargeLimitText"};

    std::shared_ptr<IAPManager> _manager;
    Ref<Button> _decideButton;
    std::optional<Date> _dateOfBirth; // empty until the three fields contain a date
};
