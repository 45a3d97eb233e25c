#include "live/result/LiveResultCommonModule.h"

#include "app/links/DeepLinkManager.h"
#include "app/links/LinkTargets.h"
#include "app/notifications/RemoteNotificationManager.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/sound/SoundExtensions.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "engine/text/Label.h"
#include "features/events/EventTermFilters.h"
#include "features/map/MapModel.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/music/widgets/ChartInfoView.h"
#include "live/result/LiveResultData.h"
#include "live/result/LiveResultExits.h"
#include "live/result/LiveResultRankView.h"
#include "live/result/RankIcon.h"
#include "live/rules/LiveModel.h"
#include "live/rules/MultiScoreData.h"
#include "live/start/LiveStartInfo.h"
#include "shared/helpers/CommonTexts.h"

using namespace Shared::Objects;

REGISTER_COMPONENT(LiveResultCommonModule, FadeModuleBase);

void LiveResultCommonModule::SetData(const LiveResultData& data)
{
    // The mark for a full combo is shown if the chart already had one before this live. It is dimmed if this live was
    // not a full combo. The first full combo on a chart is revealed later, by the score page.
    using ClearRankExtensions::IsFullCombo;
    constexpr float Dull = 0.3f;
    _fullComboIcon->SetActive(IsFullCombo(data.PrevClearRank));
    _fullComboIcon->SetAlpha(IsFullCombo(data.LiveModel->ClearRank()) ? 1 : Dull);
    if (data.LiveModel->ClearRank() == ClearRank::AssistFullCombo)
        _fullComboIcon->SetPicture(*_assistFullComboSprite);
    if (!data.LiveStartInfo->Charts.empty())
        _info->SetData(*data.LiveStartInfo);

    _nextButtonGroup->SetInteractable(false);
    Animate(this, Animated::Alpha(_nextButtonGroup), 0, FadeTime);
}

void LiveResultCommonModule::ToggleChartInfoView(bool isShown)
{
    _info->GetNode()->Parent()->SetActive(isShown);
}

void LiveResultCommonModule::ShowScoreRank(ScoreRank rank, bool isMulti)
{
    (isMulti ? _soloScoreRank : _multiScoreRank)->SetActive(false);
    (isMulti ? _multiScoreRank : _soloScoreRank)->Show(rank);
}

void LiveResultCommonModule::KeepScoreRank(const LiveResultData& data)
{
    if (!data.MultiScore) {
        if (!data.LiveStartInfo->HasTargetScore() && !data.LiveStartInfo->Charts.empty())
            _soloScoreRank->Keep(data.LiveModel->ScoreRank());
        return;
    }
    _soloScoreRank->SetActive(false);
    _multiScoreRankIconMini->SetUp(data.MultiScore->ScoreRank(), ScoreViewType::Score);
    _soloScoreRankIconMini->SetUp(data.LiveModel->ScoreRank(), ScoreViewType::Score);
    _miniRanks->SetActive(true);
}

void LiveResultCommonModule::StopScoreRankParticle()
{
    _soloScoreRank->StopParticles();
}

Task<> LiveResultCommonModule::PlayFullComboAnimationAsync()
{
    return _fullComboAnimation->PlayToEnd();
}

void LiveResultCommonModule::OnTapNext(Owner* owner, PressHandler handler)
{
    _nextPresses.End();
    _nextPresses = OnPress(owner, _nextButton, std::move(handler));
}

Task<> LiveResultCommonModule::ShowNextAsync()
{
    _nextButtonGroup->SetInteractable(true);
    return Animate(this, Animated::Alpha(_nextButtonGroup), 1, FadeTime);
}

void LiveResultCommonModule::ShowBackButtons(std::shared_ptr<LiveResultData> data)
{
    const std::shared_ptr<LiveStartInfo> start = data->LiveStartInfo;
    if (start->Kind->IsMission()) {
        start->Kind->ShowRewardPopup(data->LiveResult);
        OnTapNext(this, [start] { return LiveResultExits::ReturnAsync(start->BackSceneType); });
        return;
    }
    _nextButton->SetActive(false);

    _backButton->SetActive(!TutorialManager::IsMainTutorial());
    _backButtonText->SetText(GetText(LiveResultExits::LabelOfWayBack(start->BackSceneType)));
    EventMasterExtensions::PointAggregateTermFilter(SoundExtensions::AddSE(_backButton->OnClick),
                                                    start->BackSceneAvailableTerm)
        .Subscribe(this, [start] { LiveResultExits::GoBackAsync(start).Forget(); });

    _homeButton->SetActive(true);
    _homeNewBadge->SetActive(!TutorialManager::IsMainTutorial() && MapModel::Instance()->HasNew());
    if (TutorialManager::IsMainTutorial())
        _homeButtonText->SetText(GetText(CommonTextType::Next));
    OnPress(this, _homeButton, [start] { return LiveResultExits::GoHomeAsync(start); });

    _eventButton->SetActive(!data->LiveResult.EventData.empty());
    OnPress(this, _eventButton, LiveResultExits::GoToEventAsync);
}

// Deletes the model of the town, because other characters may be there after a live. It is created again when it is
// next needed.
void LiveResultCommonModule::OnStart()
{
    MapModel::DeleteInstance();
}

// Allows push notifications and links from outside, because the player leaves the results now. They were held back
// since the start of the live. In a room, links stay disabled, because following one would leave the room.
void LiveResultCommonModule::OnDestroy()
{
    RemoteNotificationManager::ResumeDisplayNotification();
    if (!SceneManager::GetModule<MultiConnectionHolderModule>())
        DeepLinkManager::SetEnabled(true);
}
