#include "features/voltage/VoltageRecoveryMethodSelectPopup.h"

#include "features/voltage/RecoveryItems.h"
#include "master/live/VoltageRecoverMaster.h"

REGISTER_COMPONENT(VoltageRecoveryMethodSelectPopup, QZVPopupContentBase);

Task<VoltageRecoveryChoices> VoltageRecoveryMethodSelectPopup::ShowAsync(int recoveryCount, bool showRehearsal)
{
    return _answer.WhenClosedAsync(OpenAsync(recoveryCount, showRehearsal));
}

Task<> VoltageRecoveryMethodSelectPopup::OpenAsync(int recoveryCount, bool showRehearsal)
{
    SetTitle(showRehearsal ? CommonTextType::VoltageNotEnoughConfirm : CommonTextType::VoltageRecoveryMethodSelect);

    const bool hasItem = !OwnedRecoveryItems().empty();
    _itemButton->SetInteractable(hasItem);
    _hasNoItem->SetActive(!hasItem);
    const VoltageRecoverMaster* offer = VoltageRecoverMaster::LastOrDefault(
        [&](const VoltageRecoverMaster* row) { return row->MinRecoveredCount <= recoveryCount + 1; });
    _diamondButton->SetInteractable(offer != nullptr);
    _freeRecovery->SetActive(offer && offer->DiamondAmount == 0);
    _rehearsalObject->SetActive(showRehearsal);

    OnPress(this, _itemButton, [this] { _answer.Give(VoltageRecoveryChoices::UseItem); });
    OnPress(this, _diamondButton, [this] { _answer.Give(VoltageRecoveryChoices::UseDiamond); });
    OnPress(this, _rehearsalButton, [this] { _answer.Give(VoltageRecoveryChoices::Rehearsal); });
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
