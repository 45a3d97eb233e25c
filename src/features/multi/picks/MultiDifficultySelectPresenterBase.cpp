#include "features/multi/picks/MultiDifficultySelectPresenterBase.h"

#include "app/header/StatusHeaderModule.h"
#include "app/header/TitleHeaderModule.h"
#include "features/events/raid/RaidBossSelectPresenter.h"
#include "features/events/raid/RaidLive.h"
#include "features/medley/difficulty/MedleyChartDifficultySelector.h"
#include "features/multi/MultiTicker.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/multi/live/MultiLivePresenter.h"
#include "features/multi/picks/MultiDeadLineTimer.h"
#include "features/multi/picks/MultiUserStatus.h"
#include "features/multi/rooms/MultiMatchingUserView.h"
#include "features/multi/rooms/MultiRoomSelectPresenter.h"
#include "features/multi/rooms/PrivateMultiMatchingPresenter.h"
#include "features/music/MusicSelectSaveData.h"
#include "features/music/widgets/DifficultySelectModel.h"
#include "features/options/AssistOption.h"
#include "features/stamps/StampModule.h"
#include "framework/appbase/Option.h"
#include "framework/popup/PopupRoot.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "live/start/LiveStartCutinModule.h"
#include "live/start/LiveStartInfo.h"
#include "live/start/PreLiveModule.h"
#include "master/cards/CardMaster.h"
#include "master/events/RaidBossMaster.h"
#include "master/live/MultiRoomMaster.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"

REGISTER_COMPONENT(MultiDifficultySelectPresenterBase, MultiModuleBase).Mark(IgnoreBackSceneAttribute{});

Task<> MultiDifficultySelectPresenterBase::InitializeAsync(std::vector<int> musicIds, Date deadline)
{
    const RaidBossMaster* boss = _holder->GetRaidBossMaster();
    _titleHeaderModule->UpdateData(boss ? boss->Name : _holder->Master()->Name, CommonTextType::DifficultySelect);

    const auto& users = _holder->Users();
    _userStatus->Initialize(users);
    for (std::size_t index = 0; index < _userViews.size(); ++index) {
        _userViews[index]->Initialize(static_cast<int>(index));
        if (index < users.size())
            _userViews[index]->SetData(users[index]);
    }
    OfferStamps(StampModule::AreasOf(_userViews));

    _selector->Initialize(MusicSelectSaveData::Load().CreateDifficultySelectModels(musicIds), false);
    _preLiveModule->Initialize({.ForceAssistOff = _holder->Master()->ForceAssistOff, .IsBattle = _holder->IsBattle()});
    _preLiveModule->OnRecovery().Add(this, [this] { RecoverAsync().Forget(); });

    OnPress(this, _preLiveModule->StartButton(), [this] { return DecideAsync(); });
    _timer->OnTimerComplete().Subscribe(this, [this] { DecideAsync().RunInBackground(); });
    const auto& room = _holder->Receiver();
    room.OnSelectDifficulty.Subscribe(
        this, [this](const auto& pick) { _userStatus->SetDecided(_holder->GetUserIndex(pick.first)); });
    _holder->OnUserChanged().Subscribe(this, [this] { ShowLeavers(); });
    room.OnAllUserDifficultySelected.First().Subscribe(
        this, [this](const std::vector<int>& sortedMusicIds) { StartAsync(sortedMusicIds).Forget(); });
    _timer->Initialize(deadline);
    return {};
}

void MultiDifficultySelectPresenterBase::ShowLeavers()
{
    const std::vector<int> places = _holder->LeftPlaces();
    _userStatus->SetLeft(places);
    for (const int place : places)
        if (const auto view = At(_userViews, place))
            view->SetLeft();
}

Task<> MultiDifficultySelectPresenterBase::FinishOpenAsync()
{
    _selector->PlayPreviewAsync().Forget();
    // All members may have chosen while this screen was still loading. The live then starts at once.
    if (!_isStarting && !_holder->SortedMusicIds().empty())
        StartAsync(_holder->SortedMusicIds()).Forget();
    return MultiModuleBase::FinishOpenAsync();
}

Task<> MultiDifficultySelectPresenterBase::CloseAsync()
{
    _selector->CancelPreview();
    return MultiModuleBase::CloseAsync();
}

Task<> MultiDifficultySelectPresenterBase::RecoverAsync()
{
    co_await StatusHeaderModule::ShowVoltageRecoveryPopupAsync(/*showRehearsalButton*/ false, /*isMultiLiveNow*/ true);
    _preLiveModule->UpdateRecovery();
}

// Sends the chosen difficulty to the room. Called when the player presses the start button, and when the deadline is
// reached. The deadline may pass while the player is asked to confirm, so `_isSent` is checked twice.
Task<> MultiDifficultySelectPresenterBase::DecideAsync()
{
    if (!_holder->IsConnecting() || _isSent)
        co_return;
    if (!_timer->IsComplete() && !_holder->IsBattle() && !co_await _preLiveModule->ConfirmStartAsync(true))
        co_return;
    if (!_isSent)
        co_await SendAsync();
}

Task<> MultiDifficultySelectPresenterBase::SendAsync()
{
    _isSent = true;
    _selector->DisableChange();
    _preLiveModule->Disable();
    std::vector<int> chartIds;
    for (const auto& model : _selector->CurrentSelectModels())
        chartIds.push_back(model->Master->Id);
    co_await UnlessTooLateAsync(_holder->Client()->SelectDifficultyAsync(chartIds));
    _awaitingTicker->ShowAsync().Forget();
}

Task<> MultiDifficultySelectPresenterBase::StartAsync(std::vector<int> sortedMusicIds)
{
    _isStarting = true;
    PopupRoot::DestroyAllPopups();
    Option::Discard();
    Option::Current().ApplyVolumes();
    AssistOption::Discard();
    if (_holder->Master()->ForceAssistOff)
        AssistOption::Current().SetOffAll();
    _awaitingTicker->HideImmediately();

    const std::shared_ptr<LiveStartInfo> startInfo = CreateStartInfo(sortedMusicIds);
    std::vector<const CardMaster*> cards;
    for (const auto& user : _holder->Users())
        cards.push_back(RoomUserExtensions::CardInLive(user)->Master());
    co_await LiveStartCutinModule::ShowAsync(cards, this);
    OpenNext<MultiLivePresenter>([startInfo](auto screen) { return screen->InitializeAsync(startInfo); }).Forget();
}

std::shared_ptr<LiveStartInfo>
MultiDifficultySelectPresenterBase::CreateStartInfo(const std::vector<int>& sortedMusicIds) const
{
    const auto startInfo = std::make_shared<LiveStartInfo>(RaidLive::Against(_holder->GetRaidBossMaster()));
    startInfo->VoltageUseCount = Player::Data->Voltage.GetCurrentValue() > 0 ? _preLiveModule->VoltageUseCount() : 0;
    startInfo->Charts = CreateCharts(sortedMusicIds, _selector->CurrentSelectModels());
    startInfo->DeckId = Player::Data->MainDeckId;
    startInfo->BoostUseCount = _preLiveModule->BoostUseCount();
    startInfo->BackSceneType = BackSceneType();
    startInfo->IsMulti = true;
    startInfo->IsRehearsal = startInfo->VoltageUseCount == 0 && startInfo->BoostUseCount == 0 && !_holder->IsBattle();
    startInfo->LiveType = _holder->Master()->Type;
    startInfo->AssistStatus = AssistOption::Current().StatusCode();
    startInfo->BackSceneAvailableTerm = _holder->EventMaster();
    return startInfo;
}

Type MultiDifficultySelectPresenterBase::BackSceneType() const
{
    if (_holder->PrivateRoomInfo())
        return Type::Of<PrivateMultiMatchingPresenter>();
    return _holder->GetRaidBossMaster() ? Type::Of<RaidBossSelectPresenter>() : Type::Of<MultiRoomSelectPresenter>();
}

MultiDifficultySelectPresenterBase::ChartModels
MultiDifficultySelectPresenterBase::CreateCharts(const std::vector<int>& sortedMusicIds, ChartModels chartModels)
{
    ChartModels charts;
    for (const int musicId : sortedMusicIds) {
        if (musicId <= 0)
            continue;
        const auto chosen =
            std::ranges::find(chartModels, musicId, [](const auto& model) { return model->Master->MusicPrimaryKey; });
        if (chosen != chartModels.end()) {
            charts.push_back(*chosen);
            chartModels.erase(chosen);
        } else {
            const auto models = MusicSelectSaveData::Load().CreateDifficultySelectModels({musicId});
            charts.push_back(models.front()->ChartModel());
        }
    }
    return charts;
}
