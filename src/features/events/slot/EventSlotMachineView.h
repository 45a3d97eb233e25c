#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/streams/Property.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Toggle.h"
#include "framework/savedata/SaveData.h"
#include "shared/services/EventData.h"

struct EventMaster;

// Stores the player's settings for the slot machine. They apply to all slot events.
struct EventSlotMachineSaveData : Orvel::SaveData::SaveData<EventSlotMachineSaveData> {
    int BetIndex = 0; // 0 is the single bet, 1 the large bet
    bool IsShortEffects = false;

    static const RecordTable<EventSlotMachineSaveData>& Describe();
};

// The control panel of the slot machine: the bets, the remaining coins, and the switches.
class EventSlotMachineView : public Component {
public:
    void Initialize(std::shared_ptr<Shared::Services::EventSlotData> slotData, const EventMaster* master);
    // Shows the remaining coins, the largest possible bet and the price of the chosen bet. If the player does not have
    // enough coins for the chosen bet, an automatic run is stopped.
    void Render();

    Event<>& OnPlay() { return _playButton->OnClick; }
    int Multiplier() const { return _betToggles[0]->IsOn() ? 1 : LargestBet(); }

    Property<bool> IsAuto;
    Property<bool> IsShortEffects;

private:
    void ListenToBets();
    void ListenToSwitches();
    void StartAuto();
    int LargestBet() const { return Shared::Services::EventSlotData::LargestBet(_slotData->ChanceTimeCount); }

    Wired<Label> _stockAmount{this, "_stockAmount"};
    Wired<Toggle[]> _betToggles{this, "_betToggles"};
    Wired<Label> _maxMultiplierText{this, "_maxMultiplierText"};
    Wired<Label> _maxMultiplierRewardText{this, "_maxMultiplierRewardText"};
    Wired<Label> _useAmount{this, "_useAmount"};
    Wired<Button> _playButton{this, "_playButton"};
    Wired<TextureImage> _stockIcon{this, "_stockIcon"};
    Wired<Label> _playableAmountText{this, "_playableAmountText"};
    Wired<Button> _autoStartButton{this, "_autoStartButton"};
    Wired<Button> _autoStopButton{this, "_autoStopButton"};
    Wired<Toggle> _shortEffectToggle{this, "_shortEffectToggle"};
    std::shared_ptr<Shared::Services::EventSlotData> _slotData;
    const EventMaster* _master = nullptr;
};
