#include "features/events/slot/EventSlotMachineView.h"

#include "assets/sound/SoundExtensions.h"
#include "core/RecordTable.h"
#include "framework/appbase/Popup.h"
#include "framework/ui/OnPress.h"
#include "master/events/EventMaster.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/tabs/ToggleExtensions.h"

using Shared::Services::EventSlotData;

REGISTER_COMPONENT(EventSlotMachineView);

const RecordTable<EventSlotMachineSaveData>& EventSlotMachineSaveData::Describe()
{
    static const RecordTable<EventSlotMachineSaveData> table{
        "EventSlotMachineSaveData",
        {"BetIndex", &EventSlotMachineSaveData::BetIndex},
        {"IsShortEffects", &EventSlotMachineSaveData::IsShortEffects},
    };
    return table;
}

void EventSlotMachineView::Initialize(std::shared_ptr<EventSlotData> slotData, const EventMaster* master)
{
    _slotData = std::move(slotData);
    _master = master;
    ShowTexture(StockMaster::Get(master->StockId)->GetFramelessIconAsync(), _stockIcon);
    _playableAmountText->SetText(Format(CommonTextType::SlotPlayableAmount, master->StockAmountPerUse));
    SoundExtensions::AddSE(OnPlay());
    ListenToBets();
    ListenToSwitches();
}

void EventSlotMachineView::ListenToBets()
{
    const int betIndex = std::clamp(EventSlotMachineSaveData::Load().BetIndex, 0, _betToggles.Count() - 1);
    ToggleExtensions::ResetTogglesWithoutNotify(_betToggles, betIndex);
    ToggleExtensions::OnSelectChanged(_betToggles).Subscribe(this, [this](int index) {
        EventSlotMachineSaveData choices = EventSlotMachineSaveData::Load();
        choices.BetIndex = index;
        choices.Save();
        Render();
    });
}

void EventSlotMachineView::ListenToSwitches()
{
    OnPress(this, _autoStartButton, [this] { StartAuto(); });
    OnPress(this, _autoStopButton, [this] { IsAuto.Set(false); });
    IsAuto.Subscribe(this, [this](bool isAuto) { _autoStopButton->SetInteractable(isAuto); });

    IsShortEffects.Set(EventSlotMachineSaveData::Load().IsShortEffects);
    _shortEffectToggle->SetSilently(IsShortEffects.Get());
    SoundExtensions::AddSE(_shortEffectToggle->OnChanged).Add(this, [this](bool isShort) {
        IsShortEffects.Set(isShort);
        EventSlotMachineSaveData choices = EventSlotMachineSaveData::Load();
        choices.IsShortEffects = isShort;
        choices.Save();
    });
}

// Starts an automatic run. With the large bet, this is possible only if the remaining plays of chance time are a
// multiple of MaxMultiplier. Otherwise the last bet of chance time would be smaller than the others, see LargestBet().
void EventSlotMachineView::StartAuto()
{
    if (_betToggles[0]->IsOn() || _slotData->ChanceTimeCount % EventSlotData::MaxMultiplier == 0)
        IsAuto.Set(true);
    else
        Popup().ShowOkPopupAsync(CommonTextType::SlotAutoCantUseError, CommonTextType::Close).Forget();
}

void EventSlotMachineView::Render()
{
    const int owned = Player::GetStockNum(_master->StockId);
    _stockAmount->SetAmount(owned);
    _maxMultiplierText->SetText(Format(CommonTextType::SlotMultiplier, LargestBet()));
    _maxMultiplierRewardText->SetText(Format(CommonTextType::SlotRewardMultiplier, LargestBet()));

    const int cost = Multiplier() * _master->StockAmountPerUse;
    _useAmount->SetAmount(cost);
    _playButton->SetInteractable(owned >= cost);
    _autoStartButton->SetInteractable(owned >= cost);
    if (owned < cost)
        IsAuto.Set(false);
}
