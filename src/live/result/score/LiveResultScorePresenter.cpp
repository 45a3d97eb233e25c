#include "live/result/score/LiveResultScorePresenter.h"

#include "app/share/SocialConnectorHelper.h"
#include "app/support/ReviewPopup.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/sound/SoundPlayer.h"
#include "core/OrderedSet.h"
#include "core/Strings.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "features/club/stage/ClubItemObject.h"
#include "features/medley/DJBoothLive.h"
#include "features/medley/booth/MedleyEditListPopup.h"
#include "features/missions/AchieveListPopUp.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "framework/appbase/Popup.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/OpenPopup.h"
#include "live/result/LiveResultCommonModule.h"
#include "live/result/LiveResultDebugStarterBase.h"
#include "live/result/exp/LiveResultExpPresenter.h"
#include "live/result/multi/LiveResultMultiScorePopup.h"
#include "live/result/score/LiveResultMedleyView.h"
#include "live/result/score/LiveResultRatingView.h"
#include "live/result/score/LiveResultScoreButtonsView.h"
#include "live/result/score/LiveResultScoreView.h"
#include "live/result/score/SubmitScoreLogPopUp.h"
#include "live/rules/LiveModel.h"
#include "live/start/LiveStartInfo.h"
#include "master/cards/ParameterMasters.h"
#include "master/events/RaidBossMaster.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IFriendService.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/items/RewardListPopup.h"
#include "ui/score/ScoreViewTypeContainer.h"

#include <fmt/ranges.h>

using namespace Shared::Objects;
using ClearRankExtensions::IsFullCombo;

class LiveResultScoreDebugStarter : public LiveResultDebugStarterBase<LiveResultScorePresenter> {};

REGISTER_COMPONENT(LiveResultScorePresenter, LiveResultPresenterBase);
REGISTER_COMPONENT(LiveResultScoreDebugStarter);

Task<> LiveResultScorePresenter::InitializeInternalAsync()
{
    const auto& result = _data->LiveResult;
    // The page opens without waiting for the character's picture, which appears once it has loaded.
    if (!result.Cards.empty())
        ShowTexture(result.Cards.front()->LoadTransparentImageAsync(), _characterImage, LoadingLook::Transparent);

    _buttonsView->AchieveButton()->SetActive(result.ClearInfo && !_data->IsMedley()
                                             && !_data->LiveStartInfo->IsLesson());
    OnPress(this, _buttonsView->AchieveButton(), [this] { return ShowAchievePopupAsync(false); });
    _buttonsView->MultiScoreButton()->SetActive(IsInRoom());
    OnPress(this, _buttonsView->MultiScoreButton(), [this] {
        return OpenPopupAsync<LiveResultMultiScorePopup>(Ref<MultiConnectionHolderModule>(_holder), _data,
                                                         _scoreViewType->CurrentType());
    });
    OnPress(this, _buttonsView->ShareButton(), [this] { return ShareAsync(); });
    OfferToSaveMedley();
    return {};
}

void LiveResultScorePresenter::OfferToSaveMedley()
{
    const auto charts = _data->LiveStartInfo->ChartMasters();
    const Ref<Button> save = _buttonsView->SaveMedleyButton();
    save->SetActive(_data->IsMedley() && !_data->IsMyDJBoothMedley()
                    && Player::Data->TutorialPhase == TutorialPhase::None);
    save->SetInteractable(
        std::ranges::all_of(charts, [](const ChartMaster* chart) { return chart->Music()->IsValidTerm(); }));
    OnPress(this, save, [charts] {
        std::vector<int> musicIds;
        for (const ChartMaster* chart : charts)
            musicIds.push_back(chart->MusicPrimaryKey);
        return MedleyEditListPopup::OpenToSaveAsync(musicIds);
    });
}

Task<> LiveResultScorePresenter::OpenAsync()
{
    if (!_data->LiveStartInfo->HasTargetScore())
        _commonModule->ShowScoreRank(_data->LiveModel->ScoreRank(), false);
    _commonModule->StopScoreRankParticle();

    const Task<> fade = LiveResultPresenterBase::OpenAsync();
    const auto stage = co_await ClubBackgroundModule::GetInstanceAsync();
    stage->Remove([](const ClubItemObject& item) { return item.HasTransferObjects(); });
    co_await WhenAll(fade, stage->FadeCharactersAsync(0, FadeTime));
}

Task<> LiveResultScorePresenter::PlayAsync()
{
    const OnExit offerButtons([this] { _buttonsView->ShowAsync().Forget(); });
    const bool isFullCombo = IsFullCombo(_data->LiveModel->ClearRank());

    co_await _scoreView->AnimateAsync(_data, ShowsHighScore());
    if (isFullCombo && !IsFullCombo(_data->PrevClearRank))
        co_await _commonModule->PlayFullComboAnimationAsync();
    if (ShowsHighScore() && !_data->LiveModel->FirstChart()->Master->Music()->IsLesson())
        co_await _ratingView->AnimateAsync(*_data);
    if (_data->IsMedley())
        co_await _medleyView->AnimateAsync(_data);

    co_await ShowAchievePopupAsync(true);
    if (!_data->LiveResult.ClearCounts.empty())
        co_await ShowMedleyAchievePopupAsync();
    co_await ShowDJBoothScoreLogPopupAsync();
    if (isFullCombo && !TutorialManager::IsMainTutorial())
        co_await ReviewPopup::OpenAsync();
}

Task<> LiveResultScorePresenter::OpenNextPageAsync()
{
    return OpenPageAsync<LiveResultExpPresenter>(_data);
}

bool LiveResultScorePresenter::IsLastPage() const
{
    return !_data->LiveResult.ModifiedUserLevel;
}

bool LiveResultScorePresenter::IsStrengthenedByBoss() const
{
    const RaidBossMaster* boss = _data->LiveStartInfo->Kind->RaidBossMaster();
    return boss && boss->CharacterMatchParameterBonus()->Value != 0;
}

bool LiveResultScorePresenter::ShowsHighScore() const
{
    return _data->LiveResult.ClearInfo && !_data->MultiScore && !_holder->Client()
           && !_data->LiveStartInfo->HasTargetScore() && !IsStrengthenedByBoss();
}

Task<> LiveResultScorePresenter::ShowAchievePopupAsync(bool isSkip)
{
    const std::shared_ptr<ClearInfo> best = _data->LiveResult.ClearInfo;
    if (!best || _data->IsMedley())
        co_return;

    // Replaces the chart's former best result with the new one. So when this function is called again, no goal counts
    // as newly reached.
    ChartModel& chart = *_data->LiveModel->FirstChart();
    const auto achieves = chart.Master->GetAchieves(std::exchange(chart.ClearInfo, best).get(), best.get());
    std::vector<Reward> rewards;
    for (const AchieveInfo& achieve : achieves) {
        if (achieve.State == AchieveState::JustComplete)
            rewards.push_back(
                {RewardCategory::Stock, achieve.Master->RewardStockPrimaryKey, achieve.Master->RewardAmount});
    }
    if (isSkip && rewards.empty())
        co_return;

    auto block = InputBlockController::BlockWithUsing();
    const auto list = co_await Orvel::Popup::PopupCreator::CreateAsync<AchieveListPopUp>();
    if (IsStrengthenedByBoss() && best->Score < _data->LiveModel->Score())
        list->TellThatScoreWasNotCounted();
    co_await list->ShowAsync(chart.Master, achieves, best);
    if (!rewards.empty()) {
        SoundPlayer::SE().Play(OutgameSE::LiveResultAchieved);
        co_await Delay(AchievePopupWaitMilliseconds / 1000.0f);
        RewardListPopup::ShowAsync(CommonTextType::AchievedRewards, "", std::move(rewards)).Forget();
    }
    block.Dispose();
    co_await UntilDestroyed(list);
}

Task<> LiveResultScorePresenter::ShowMedleyAchievePopupAsync()
{
    OrderedSet<int> seen;
    std::vector<std::string> lines;
    for (const auto& chart : _data->LiveModel->Charts()) {
        const ChartMaster* master = chart->Master;
        if (seen.contains(master->Id))
            continue;
        seen.insert(master->Id);
        for (const AchieveInfo& achieve :
             master->GetAchieves(chart->ClearInfo.get(), Player::FindClearInfo(master->Id).get())) {
            if (achieve.State == AchieveState::JustComplete)
                lines.push_back(Format(CommonTextType::MedleyClearCountReward, EnumName(master->Difficulty),
                                       master->Music()->GetNameOrHiddenString(), achieve.Master->Value,
                                       achieve.Master->RewardStock()->Name, achieve.Master->RewardAmount));
        }
    }
    if (lines.empty())
        return {};
    return Popup(CommonTextType::AchievedRewards)
        .ShowOkPopupAsync(Format(CommonTextType::MedleyClearCountRewardHeader, fmt::to_string(fmt::join(lines, "\n"))));
}

Task<> LiveResultScorePresenter::ShowDJBoothScoreLogPopupAsync()
{
    const auto booth = _data->LiveStartInfo->As<DJBoothLive>();
    if (!booth || booth->IsEditingMedley)
        co_return;
    const auto service = ApiClient::Create<Shared::Services::IFriendService>();
    if (!co_await service.IsDisabledProfileAccessAsync(booth->DJBoothData.UserIdx, ProfileAccessType::DJBoothComment))
        co_await OpenPopupAsync<SubmitScoreLogPopUp>(_data);
}

Task<> LiveResultScorePresenter::ShareAsync() const
{
    const ChartMaster* chart = _data->LiveModel->FirstChart()->Master;
    const std::string song = _data->IsMedley()
                                 ? _data->LiveStartInfo->GetMusicInfo().Title
                                 : fmt::format("[{}]{}", ToUpper(EnumName(chart->Difficulty)), chart->Music()->Name);
    const std::string feat = (_data->LiveModel->ClearRank() == ClearRank::NotClear ? "挑戰" : "通關") + song;
    const auto leaveOut = [view = Ref<LiveResultRatingView>(_ratingView), data = _data](const auto& hidden) {
        if (view)
            view->ShowTotal(*data, std::ranges::count(hidden, ProfileAccessType::HighscoreRating) > 0);
    };
    return SocialConnectorHelper::ShareWithScreenshotAsync(CommonTextType::ShareLiveResult, "", std::nullopt, {feat},
                                                           leaveOut);
}
