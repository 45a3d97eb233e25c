#pragma once

#include "engine/widgets/Button.h"
#include "features/events/slot/SlotAutoSaveData.h"
#include "framework/appbase/FadeModuleBase.h"
#include "shared/services/EventData.h"

class EventSlotMachineView;
class SlotAutoView;
class SlotChanceTimeView;
class SlotCommonView;
class SlotReelView;

// The slot machine of an event. The server decides the result of each play, and this screen shows it as an animation.
class EventSlotMachinePresenter : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;
    // Each play updates `slotData`. When the player comes back to this screen, it gets the same object again.
    Task<> InitializeAsync(std::shared_ptr<Shared::Services::EventSlotData> slotData, const EventMaster* master);

    Task<> FinishOpenAsync() override;

protected:
    void OnDestroy() override;

private:
    void TakeBackKey();
    Task<> PlayAsync(bool isAuto);
    Task<> PlayByItselfAsync();

    Wired<Button> _backButton{this, "_backButton"};
    // During a play, covers all buttons except the one that stops an automatic run.
    Wired<Node> _blocker{this, "_blocker"};
    Wired<SlotCommonView> _commonView{this, "_commonView"};
    Wired<EventSlotMachineView> _view{this, "_view"};
    Wired<SlotReelView> _reelView{this, "_reelView"};
    Wired<SlotChanceTimeView> _chanceTimeView{this, "_chanceTimeView"};
    Wired<SlotAutoView> _autoView{this, "_autoView"};
    Wired<Button> _rewardInfoButton{this, "_rewardInfoButton"};
    std::shared_ptr<Shared::Services::EventSlotData> _slotData;
    const EventMaster* _master = nullptr;
    SlotAutoSaveData _autoRecord;
};
