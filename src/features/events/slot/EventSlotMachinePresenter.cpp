#include "features/events/slot/EventSlotMachinePresenter.h"

#include "app/header/BackButtonModule.h"
#include "assets/sound/BGMAttribute.h"
#include "assets/sound/SoundExtensions.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/app/Screen.h"
#include "features/events/EventTermFilters.h"
#include "features/events/common/EventEndedPopup.h"
#include "features/events/common/EventStarter.h"
#include "features/events/slot/EventSlotMachineView.h"
#include "features/events/slot/SlotAutoView.h"
#include "features/events/slot/SlotChanceTimeView.h"
#include "features/events/slot/SlotCommonView.h"
#include "features/events/slot/SlotReelView.h"
#include "features/events/slot/SlotRewardListPopup.h"
#include "features/missions/MissionCompletedModule.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/events/SlotMasters.h"
#include "master/missions/MissionMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/api/IEventSlotService.h"
#include "ui/items/RewardListPopup.h"

using namespace Shared::Services;

REGISTER_COMPONENT(EventSlotMachinePresenter, FadeModuleBase).Mark(BGMAttribute{"bgm_gachatop"});

namespace {

// Closes the popup that shows a prize when the player taps anywhere beside the popup. Players who play often have to
// close many such popups.
Task<> CloseByTapBesideAsync(Ref<RewardListPopup> prize)
{
    co_await prize->OnClickOutSideAsync();
    SoundPlayer::SE().Play(OutgameSE::Cancel);
    co_await prize->HideAsync();
}

} // namespace

Task<> EventSlotMachinePresenter::InitializeAsync(std::shared_ptr<EventSlotData> slotData, const EventMaster* master)
{
    _slotData = std::move(slotData);
    _master = master;
    OnPress(this, _backButton, BackButtonModule::CheckAndBack, OutgameSE::PrevButton);
    OnPress(this, _rewardInfoButton, [] { return OpenPopupAsync<SlotRewardListPopup>(); });
    TakeBackKey();

    _commonView->Initialize(master, _slotData);
    _view->Initialize(_slotData, master);
    _view->IsShortEffects.Subscribe(this, [this](bool isShort) { _reelView->IsShortEffects = isShort; });
    co_await _reelView->InitializeAsync();
    _chanceTimeView->Initialize(_slotData->ChanceTimeCount);

    using EventMasterExtensions::TermFilter;
    TermFilter(_view->OnPlay(), master).Subscribe(this, [this] { PlayAsync(false).Forget(); });
    TermFilter(_view->IsAuto.Where(std::identity()), master, [this] {
        _view->IsAuto.Set(false);
    }).Subscribe(this, [this] { PlayByItselfAsync().Forget(); });
}

Task<> EventSlotMachinePresenter::FinishOpenAsync()
{
    co_await FadeModuleBase::FinishOpenAsync();
    // If an automatic run was interrupted, its result is shown now.
    co_await SlotAutoSaveData::ShowResultAndResetAsync(_master);
}

// Resets the volume of the music, because one of the animations, SlotEffectPhaseShutdown, turns the music down.
void EventSlotMachinePresenter::OnDestroy()
{
    SoundPlayer::BGM().SetVolume(1);
}

void EventSlotMachinePresenter::TakeBackKey()
{
    const Ref<EventSlotMachinePresenter> screen = this;
    AndroidBackKey::RegisterCallback(
        [screen] {
            if (screen->_view->IsAuto.Get()) {
                SoundPlayer::SE().Play(OutgameSE::OK);
                screen->_view->IsAuto.Set(false);
                return true;
            }
            if (screen->_blocker->IsActive())
                return false;
            screen->_backButton->OnClick.Invoke();
            return true;
        },
        [screen] { return !screen; });
}

Task<> EventSlotMachinePresenter::PlayAsync(bool isAuto)
{
    _blocker->SetActive(true);
    const OnExit uncover([this] { _blocker->SetActive(false); });
    const int multiplier = _view->Multiplier();
    const std::optional<SlotResult> result = co_await UnlessEventEnded(
        Merged(ApiClient::Create<IEventSlotService>().PlaySlotAsync(_master->Id, multiplier)));
    if (!result) {
        _view->IsAuto.Set(false);
        co_return;
    }
    const int chancesBefore = std::exchange(_slotData->ChanceTimeCount, result->ChanceTimeCount);
    _view->Render();
    _chanceTimeView->Render(result->ChanceTimeCount);

    const SlotRewardMaster* reward = SlotRewardMaster::Get(result->SlotRewardId);
    if (isAuto) {
        _autoRecord.RewardIds.push_back(reward->Id);
        _autoRecord.StockLeft = Player::GetStockNum(_master->StockId);
        _autoRecord.ChanceCount += chancesBefore < result->ChanceTimeCount ? 1 : 0;
        _autoRecord.Save();
    }
    co_await _reelView->PlayAsync(reward, SlotEffectMaster::Get(result->SlotEffectId));
    if (!isAuto) {
        constexpr CommonTextType Titles[] = {CommonTextType::SlotResult1, CommonTextType::SlotResult2,
                                             CommonTextType::SlotResult3};
        co_await RewardListPopup::ShowAsync(
            Titles[reward->EffectId - 1], "",
            {{RewardCategory::Stock, reward->StockPrimaryKey, reward->Amount * multiplier}},
            [](Ref<RewardListPopup> prize) { CloseByTapBesideAsync(prize).Forget(); });
    }
    co_await _chanceTimeView->PlayAsync(chancesBefore, result->ChanceTimeCount);
    MissionCompletedModule::NotifyRefType(AchievementNotifyType::Slot);
}

// Plays automatically until the player stops it, the coins run out, a play fails or the event is over.
Task<> EventSlotMachinePresenter::PlayByItselfAsync()
{
    _autoRecord =
        SlotAutoSaveData{.EventId = _master->Id, .EventStart = _master->StartDate, .Multiplier = _view->Multiplier()};
    _autoRecord.StockBefore = _autoRecord.StockAmount();
    _autoView->Show(_autoRecord);
    Screen::SetKeepAwake(true);
    const OnExit end([] { Screen::SetKeepAwake(false); });

    TaskOutcome<> played;
    while (played && _view->IsAuto.Get()) {
        played = co_await Outcome(PlayAsync(true));
        _autoView->Render(_autoRecord);
        if (!_master->IsValidTerm())
            _view->IsAuto.Set(false);
    }
    _view->IsAuto.Set(false);
    _autoView->SetActive(false);
    SlotAutoSaveData::ShowResultAndResetAsync(_master).Forget();
    played.Rethrow();
}

namespace {

class EventSlotMachineDebugStarter : public DebugStarterBase<EventSlotMachinePresenter> {
    Task<> InitializeAsync(Ref<EventSlotMachinePresenter> screen) override
    {
        co_await screen->InitializeAsync(std::make_shared<EventSlotData>(), co_await BeginEventAsync(EventType::Slot));
    }
};

} // namespace

REGISTER_COMPONENT(EventSlotMachineDebugStarter);
