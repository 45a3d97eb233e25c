#include "features/quests/QuestMapPresenter.h"

#include "app/header/MenuButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "assets/bundles/AssetBundleAssetLoader.h"
#include "assets/sound/BGMAttribute.h"
#include "assets/sound/SoundExtensions.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/items/ConvertedRewardsPopup.h"
#include "features/quests/QuestLive.h"
#include "features/quests/QuestMapBackgroundObject.h"
#include "features/quests/QuestMapBlockListView.h"
#include "features/quests/QuestMapCarousel.h"
#include "features/quests/QuestMapMissionPanel.h"
#include "features/quests/QuestMapModel.h"
#include "features/quests/QuestRecovery.h"
#include "framework/appbase/InSceneLoading.h"
#include "framework/appbase/Popup.h"
#include "framework/input/InputBlockController.h"
#include "live/modes/QuestLivePresenter.h"
#include "live/result/LiveResultData.h"
#include "live/result/LiveResultPresenterBase.h"
#include "live/start/CutToLive.h"
#include "live/start/LiveStartCutinModule.h"
#include "live/start/LiveStartInfo.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "master/quests/QuestMaster.h"
#include "master/system/GameDay.h"
#include "net/ApiClient.h"
#include "shared/api/IQuestService.h"
#include "shared/helpers/DateTexts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/services/HomeRecords.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/extensions/TransformExtensions.h"
#include "ui/items/RewardListPopup.h"

REGISTER_COMPONENT(QuestMapPresenter, StandardSceneBase).Mark(BGMAttribute::StartedByScreen());

namespace {

RewardListPopup::Rewards ToRewards(const std::vector<const RewardMaster*>& rows)
{
    RewardListPopup::Rewards rewards;
    for (const RewardMaster* row : rows)
        rewards.push_back(row->ToReward());
    return rewards;
}

// Returns when the block can be played. For this, its song must be out, and the map must have opened the block. The map
// opens a few more blocks each day. The player can only select blocks up to the first uncleared one. If that one is
// closed today, it is the next to open, so it opens tomorrow.
Date OpeningOf(const QuestBlockMaster& block, Date now)
{
    const Date songStart = block.Chart()->Music()->StartDate;
    const bool waitsForNextDay = block.Map()->GetPlayableOrder(now) < block.Order;
    return waitsForNextDay ? DateTimeHelper::Max(songStart, StartOfGameDay(now).AddDays(1)) : songStart;
}

// Whether these are the results of a live on the selected block. The player may also come from the results of any other
// live, by a link to this screen.
bool IsLiveOf(const QuestMapModel& model, const LiveResultData& results)
{
    const auto quest = results.LiveStartInfo->As<QuestLive>();
    return quest && model.CurrentBlock() && model.CurrentBlock()->Master == quest->QuestBlockMaster;
}

} // namespace

Task<> QuestMapPresenter::InitializeAsync(std::shared_ptr<QuestMapModel> model)
{
    _model = std::move(model);
    // Keeps the results now, because their screen is gone by the time FinishOpenAsync() needs them.
    if (const auto results = SceneManager::CurrentScene().As<LiveResultPresenterBase>();
        results && IsLiveOf(*_model, *results->Data()))
        _finishedLive = results->Data();
    _model->SetStatus(co_await ApiClient::Create<Shared::Services::IQuestService>().GetStatusAsync());
    if (!_finishedLive) {
        _model->UpdateCurrentData();
        if (_model->NeedsProceedBlock)
            _model->SelectFirstUnclearedBlock();
        _model->ResetProceedBlockFlag();
    }
    _closedMessage->SetActive(!_model->CurrentBlock());
    _openParts->SetActive(_model->CurrentBlock() != nullptr);
    _titleHeaderModule->UpdateData(CommonTextType::QuestTitle, "");
    if (!_model->CurrentBlock())
        co_return;

    co_await WhenAll(_view->InitializeAsync(_model), LoadMapAsync());
    SoundExtensions::AddSE(_view->OnSelected(), OutgameSE::Select).Subscribe(this, [this](const QuestBlockData& block) {
        if (block.Status != QuestBlockUnlockStatus::Locked)
            UpdateMissionPanel();
    });
    _view->OnScrollView().Subscribe(this, [this](float position) {
        if (_background)
            _background->SetBlock(position);
    });

    // When the carousel is open, it shows three maps. With fewer than three maps it must not loop, otherwise it would
    // show a map twice.
    const std::vector<QuestMapData> maps = _model->MapData();
    MenuButtonModule::UpdateNotification(Shared::Services::HomeNotificationType::Quest,
                                         static_cast<int>(std::ranges::count_if(maps, &QuestMapData::IsNew)));
    _carousel->SetLoops(maps.size() > 2);
    _carousel->SetData(maps);
    _carousel->Jump(_model->SelectedMapIndex());
    _carousel->OnSelectedChanged().InTurn(this, [this](int index) { return ChangeMapAsync(index); });
    _startButton->OnClick.Add(this, [this, day = StartOfGameDay(DateTimeHelper::Now())] {
        // If the player has stayed on this screen until the next day, all plays of the new day are available.
        if (StartOfGameDay(DateTimeHelper::Now()) != day)
            _model->CurrentStatus.PlayableCount = _model->CurrentMap->MaxPlayableCount;
        StartAsync().Forget();
    });
}

Task<> QuestMapPresenter::ChangeMapAsync(int index)
{
    if (index == _model->SelectedMapIndex())
        co_return;
    _model->ChangeMap(index);
    const auto block = InputBlockController::BlockWithUsing();
    const auto loading = InSceneLoading::ShowWithUsing();
    co_await LoadMapAsync();
}

Task<> QuestMapPresenter::LoadMapAsync()
{
    const QuestMapMaster& map = *_model->CurrentMap;
    const std::string name =
        map.BackgroundPrefabFileName.empty() ? Format("QuestMap{0:000}", map.Id) : map.BackgroundPrefabFileName;
    const auto layout =
        co_await AssetBundleAssetLoader::Instance()->LoadAsync<Template<QuestMapBackgroundObject>>(name);
    TransformExtensions::DestroyChildren(_mapTransform);
    // A map without a background of its own is shown on the background of the screen.
    if (layout)
        _background = Instantiate(layout, _mapTransform);
    UpdateView();
}

void QuestMapPresenter::UpdateView()
{
    _titleHeaderModule->UpdateData(CommonTextType::QuestTitle, _model->CurrentMap->Name);
    _view->SetList(_model->BlockData);
    _view->ScrollTo(_model->SelectedIndex, 0);
    _playableCountText->SetText(Format(CommonTextType::QuestPlayableCount, _model->CurrentStatus.PlayableCount,
                                       _model->CurrentMap->MaxPlayableCount));
    UpdateMissionPanel();
}

void QuestMapPresenter::UpdateMissionPanel()
{
    _missionPanel->SetData(_model->CurrentBlock()->Master);
    PlayMusic();
    UpdateStartButton();
}

void QuestMapPresenter::PlayMusic()
{
    if (_model->CurrentMap->HasBGM())
        SoundPlayer::BGM().Play(std::string(SoundPlayer::BGMPrefix) + _model->CurrentMap->BGM, 0);
    else
        _preview.PlayAsync(_model->CurrentBlock()->Master->Chart()->Music()).Forget();
}

void QuestMapPresenter::UpdateStartButton()
{
    const QuestMapMaster& map = *_model->CurrentMap;
    const Date now = DateTimeHelper::Now();
    const Date opening = OpeningOf(*_model->CurrentBlock()->Master, now);
    const bool isOpen = opening <= now;
    const bool hasPlays = _model->CurrentStatus.PlayableCount > 0;
    const bool canRecover = map.RecoveryStockId > 0;
    _startLockText->SetText(Format(CommonTextType::CanQuestChallengeWhen, DateTexts::Short(opening)));
    _startLockPanel->SetActive(!isOpen);
    _startButton->SetInteractable(isOpen && (hasPlays || canRecover) && map.IsValidTerm());
    _recoveryPanel->SetActive(canRecover && isOpen && !hasPlays);
    if (const StockMaster* stock = StockMaster::GetOrDefault(map.RecoveryStockId)) {
        ShowTexture(stock->GetFramelessIconAsync(), _recoveryStockIcon);
        _recoveryStockValueText->SetNumber(map.RecoveryStockAmount);
    }
}

Task<> QuestMapPresenter::StartAsync()
{
    // The carousel must not scroll on to another map while the player answers one of the popups below.
    _carousel->StopScroll();
    if (!_model->CurrentMap->IsValidTerm())
        co_return co_await Popup().ShowOkPopupAsync(CommonTextType::OutOfQuestDate);

    bool afterRecovery = false;
    if (_model->CurrentStatus.PlayableCount < 1) {
        SoundPlayer::SE().Play(OutgameSE::OK);
        const QuestRecovery recovery = co_await RecoverQuestPlayAsync(_model->CurrentMap);
        if (recovery == QuestRecovery::Declined)
            co_return;
        afterRecovery = recovery == QuestRecovery::Bought;
        _model->CurrentStatus.PlayableCount = 1;
    }

    _model->ForgetMapToBeginWith();
    const QuestBlockMaster* block = _model->CurrentBlock()->Master;
    CutToLiveAsync<QuestLivePresenter>(LiveStartCutinModule::ShowAsync(block->GetCards(), this), block, afterRecovery)
        .Forget();
}

Task<> QuestMapPresenter::FinishOpenAsync()
{
    if (_finishedLive && _model->CurrentBlock())
        co_await ShowRewardsOfLiveAsync();
    co_await StandardSceneBase::FinishOpenAsync();
}

// Shows the rewards for clearing the block or for playing it again. The model still holds the state that the block had
// before the live, which tells which of these rewards the player gets.
Task<> QuestMapPresenter::ShowRewardsOfLiveAsync()
{
    {
        const auto block = InputBlockController::BlockWithUsing();
        co_await _view->PlayRewardAnimationAsync();
    }
    const auto& [block, status] = *_model->CurrentBlock();
    const bool wasCleared = status == QuestBlockUnlockStatus::Cleared;
    co_await RewardListPopup::ShowAsync(Format(CommonTextType::QuestRewardTitleFormat, block->BlockName()), "",
                                        ToRewards(wasCleared ? block->LoopRewards() : block->FirstRewards()));
    co_await ConvertedRewardsPopup::ShowAsync(_finishedLive->LiveResult.Inventory);
    co_await ProceedAsync();
}

Task<> QuestMapPresenter::ProceedAsync()
{
    const auto block = InputBlockController::BlockWithUsing();
    _model->UpdateCurrentData();
    UpdateView();
    if (!_model->NeedsProceedBlock)
        co_return;
    const int next = _model->SelectedIndex + 1;
    co_await _view->PlayProceedAsync(next);
    _model->ResetProceedBlockFlag();
    _model->SelectBlock(next);
    UpdateMissionPanel();
    _view->ScrollTo(next, 1);
}
