#include "features/voltage/VoltageRecoveryMethodSelectPopup.h"

#include "assets/sound/SoundExtensions.h"
#include "features/voltage/RecoveryItems.h"
#include "framework/popup/PopupAnswer.h"
#include "master/live/VoltageRecoverMaster.h"

REGISTER_COMPONENT(VoltageRecoveryMethodSelectPopup, QZVPopupContentBase);

Task<VoltageRecoveryChoices> VoltageRecoveryMethodSelectPopup::ShowAsync(int recoveryCount, bool showRehearsal)
{
    return HideWhenAnsweredAsync(this, AskAsync(recoveryCount, showRehearsal));
}

Task<VoltageRecoveryChoices> VoltageRecoveryMethodSelectPopup::AskAsync(int recoveryCount, bool showRehearsal)
{
    SetTitle(showRehearsal ? CommonTextType::VoltageNotEnoughConfirm : CommonTextType::VoltageRecoveryMethodSelect);

    const bool hasItem = !OwnedRecoveryItems().empty();
    _itemButton->SetInteractable(hasItem);
    _hasNoItem->SetActive(!hasItem);
    _freeRecovery->SetActive(VoltageRecoverMaster::GetByCount(recoveryCount + 1)->DiamondAmount == 0);
    _rehearsalObject->SetActive(showRehearsal);

    // In the order of the choices.
    std::vector<Task<>> clicks{(co_await AddCloseButtonAsync("關閉"))->GetButton()->NextClick()};
    for (const Ref<Button> button : {_itemButton.Get(), _diamondButton.Get(), _rehearsalButton.Get()}) {
        SoundExtensions::AddSE(button->OnClick);
        clicks.push_back(button->NextClick());
    }
    co_await ShowAsync();
    co_return static_cast<VoltageRecoveryChoices>(co_await WhenAny(std::move(clicks)));
}
