#include "features/djsimulator/DJSimulatorPresenter.h"

#include "app/links/ChangeOrGoToTitle.h"
#include "assets/sound/BGMAttribute.h"
#include "assets/sound/SoundPlayer.h"
#include "features/djsimulator/DJSimulatorCharacterManager.h"
#include "features/djsimulator/DJSimulatorCutinManager.h"
#include "features/djsimulator/DJSimulatorOptionPopup.h"
#include "features/djsimulator/DJSimulatorSaveData.h"
#include "features/djsimulator/DJSimulatorSetlistView.h"
#include "features/djsimulator/DJSimulatorSoundManager.h"
#include "features/djsimulator/DJSimulatorStampView.h"
#include "features/music/detail/MusicDetailWindowBase.h"
#include "features/music/prepare/LiveDeckSelectSaveData.h"
#include "features/music/select/MusicSelectModule.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/appbase/Option.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/popup/PopupRoot.h"
#include "framework/scene/DebugStarterBase.h"
#include "live/result/LiveResultData.h"
#include "live/result/LiveResultExits.h"
#include "live/result/exp/LiveResultExpPresenter.h"
#include "master/cards/CardMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/DJSimulatorSetlistMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/api/ILiveService.h"

class ClubPresenter;

using Shared::Services::ILiveService;

REGISTER_COMPONENT(DJSimulatorPresenter, FadeModuleBase).Mark(IgnoreBackSceneAttribute{});

namespace {

// Reports a play that was too short to bring a reward, and leaves the screen. The play stays in the save data until the
// server has accepted the report. After a failure, the play is reported again before the next one starts.
Task<> ReportAndReturnAsync()
{
    DJSimulatorSaveData& data = DJSimulatorSaveData::Current();
    co_await ApiClient::Create<ILiveService>().SaveDJSimulatorMusicAsync(data.PlayId, data.PlayMusicIds());
    data.Reset();
    ChangeOrGoToTitleAsync(LiveResultExits::ReturnAsync(Type::Of<ClubPresenter>())).Forget();
    PopupRoot::DestroyAllPopups();
}

Task<> ReportAndShowRewardsAsync()
{
    DJSimulatorSaveData& data = DJSimulatorSaveData::Current();
    const auto result =
        co_await Merged(ApiClient::Create<ILiveService>().FinishDJSimulatorAsync(data.PlayId, data.PlayMusicIds()));
    const auto resultData = LiveResultData::CreateFromDJSimulator(result, data.IsRehearsal);
    data.Reset();
    ChangeOrGoToTitleAsync(LiveResultPresenterBase::OpenPageAsync<LiveResultExpPresenter>(resultData)).Forget();
    BGMAttribute().Play();
    PopupRoot::DestroyAllPopups();
}

} // namespace

Task<> DJSimulatorPresenter::InitializeAsync(const DJSimulatorSetlistMaster* setlist)
{
    DJSimulatorSaveData::Current().ApplyVolumes();
    _soundManager->Initialize();
    _stampView->Initialize();
    Connect();
    TakeBackKey();

    const LiveCutinManagerBase::Cards cards = Player::Data->MainCardsOf(LiveDeckSelectSaveData::Load().DeckId);
    std::vector<Task<>> loads{SetUpStageAsync(cards), _cutinManager->InitializeAsync(cards)};
    if (!setlist)
        loads.push_back(_musicSelectModule->InitializeAsync(
            _detailWindow, {.Mode = MusicSelectMode::DJSimulator, .ShowLesson = false}));
    co_await WhenAll(std::move(loads));

    ToggleMusicSelect(setlist == nullptr);
    if (setlist) {
        _setlistView->Render(setlist);
        _soundManager->PlaySetlist(setlist);
    }
}

void DJSimulatorPresenter::Connect()
{
    OnPress(this, _finishButton, [this] { return ConfirmFinishAsync(); });
    OnPress(this, _optionButton, [] { return OpenPopupAsync<DJSimulatorOptionPopup>(); });
    OnPress(this, _closeDetailButton, [this] { ToggleMusicSelect(false); });

    _soundManager->OnClickDisc().Subscribe(this, [this] {
        SoundPlayer::SE().Play(OutgameSE::OK);
        ToggleMusicSelect(true);
    });
    _detailWindow->OnDecide().Subscribe(this, [this](const ChartItem& chart) {
        _closeDetailButton->SetActive(true);
        ToggleMusicSelect(false);
        _soundManager->SetNextMusicAsync(chart->Master->Music(), DJSimulatorSoundManager::Jacket::Shown).Forget();
    });
    _soundManager->OnFinishMix().Subscribe(this, [this](const std::pair<int, ChartCommonData>& song) {
        const auto& [musicId, timings] = song;
        // Saved at once, so that the songs of the play are known even if the play is cut off.
        DJSimulatorSaveData::Current().AddMusicId(musicId);
        _characterManager->SetRhythmTimes(timings.SDRhythmTimes);
        const std::vector<float> triggers = timings.ClubItemTriggers.value_or(std::vector<float>());
        _clubItemManager->SetTriggers({triggers.begin(), triggers.end()});
    });
    _soundManager->OnFinish().Subscribe(this, [this] { FinishAsync().Forget(); });
}

// Makes the back key close the song list, or ask whether to end the play if the list is not open. Before the first
// song, the list cannot be closed, because nothing is playing yet.
void DJSimulatorPresenter::TakeBackKey()
{
    const auto press = [this] {
        if (!IsSelectingMusic())
            _finishButton->Click();
        else if (_closeDetailButton->GetNode()->IsActive())
            _closeDetailButton->Click();
        else
            return false;
        return true;
    };
    AndroidBackKey::RegisterCallback(press, [self = Ref(this)] { return !self; });
}

void DJSimulatorPresenter::ToggleMusicSelect(bool isActive)
{
    _musicSelectModule->SetActive(isActive);
    _musicSelectView->SetActive(isActive);
}

bool DJSimulatorPresenter::IsSelectingMusic() const
{
    return _musicSelectView->IsActive();
}

Task<> DJSimulatorPresenter::SetUpStageAsync(LiveCutinManagerBase::Cards cards)
{
    std::vector<int> clothes;
    for (const auto& card : cards)
        clothes.push_back(card->Master()->GetClothCardId());
    const Ref<ClubBackgroundModule> stage = co_await ClubBackgroundModule::GetInstanceAsync();
    co_await stage->SetAsync(std::move(clothes), {}, ClubCharacter::SDPose::Normal, true);
    stage->ToggleEffectAll([](const ClubItemObject& object) { return !object.IsSyncChartTrigger; });
    _clubItemManager.emplace(*stage, _soundManager);
    _characterManager->SetCharacters(stage->Characters());
}

void DJSimulatorPresenter::Update()
{
    if (_clubItemManager)
        _clubItemManager->Update();
}

void DJSimulatorPresenter::OnDestroy()
{
    Option::Current().ApplyVolumes();
}

Task<> DJSimulatorPresenter::ConfirmFinishAsync()
{
    if (_isFinished)
        co_return;
    const bool hasReward = _soundManager->RewardAvailable();
    const CommonTextType question =
        hasReward ? CommonTextType::DJSimulatorFinishConfirm : CommonTextType::DJSimulatorFinishConfirmNoReward;
    if (!co_await Popup().ShowOkCancelPopupAsync(question))
        co_return;
    if (hasReward || co_await Popup::ConfirmLiveRetireAsync())
        co_await FinishAsync();
}

Task<> DJSimulatorPresenter::FinishAsync()
{
    if (std::exchange(_isFinished, true))
        co_return;
    const auto report =
        co_await Outcome(_soundManager->RewardAvailable() ? ReportAndShowRewardsAsync() : ReportAndReturnAsync());
    if (!report) {
        _isFinished = false;
        report.Rethrow();
    }
}

namespace {

// Opens the screen with the first set list, or with the song list if there is no set list.
class DJSimulatorDebugStarter : public DebugStarterBase<DJSimulatorPresenter> {
    Task<> InitializeAsync(Ref<DJSimulatorPresenter> screen) override
    {
        return screen->InitializeAsync(DJSimulatorSetlistMaster::FirstOrDefault());
    }
};

} // namespace

REGISTER_COMPONENT(DJSimulatorDebugStarter);
