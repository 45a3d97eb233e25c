#include "features/missions/top/MissionTopPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/sound/SoundExtensions.h"
#include "features/missions/MissionMark.h"
#include "features/missions/top/MissionTopView.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/characters/CharacterMaster.h"
#include "master/missions/MissionMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IMissionService.h"
#include "ui/extensions/UiEventExtensions.h"

using namespace Shared::Objects;
using namespace Shared::Services;

class AchievementMissionPresenter;
class ChartMissionPresenter;
class TimeLimitedMissionPresenter;
class TutorialMissionPresenter;

class MissionTopDebugStarter : public DebugStarterBase<MissionTopPresenter> {};

REGISTER_COMPONENT(MissionTopPresenter, MissionPresenterBase);
REGISTER_COMPONENT(MissionTopDebugStarter);

static const SceneLink missionTopLink("MissionTop");

namespace {

template <class Presenter> void LeadTo(MissionTile& tile)
{
    UiEventExtensions::SetLoadScene<Presenter>(SoundExtensions::AddSE(tile.OnClickMissionButton()));
}

void Summarize(MissionTile& tile, MissionCategory category, const MissionStatusResponse& response)
{
    std::vector<MissionGroupData> groups;
    for (const MissionGroupMaster* group : MissionGroupMaster::GetList())
        if (group->Category == category && group->IsValidTerm())
            groups.emplace_back(group, &response);
    tile.SetData(groups);
    tile.SetNewBadgeActive(std::ranges::any_of(groups, &MissionGroupData::HasReward));
}

} // namespace

Task<> MissionTopPresenter::InitializeAsync()
{
    _titleHeaderModule->UpdateData(CommonTextType::DJRoad, CommonTextType::ZendaroToryumon);
    const MissionStatusResponse response = co_await ApiClient::Create<IMissionService>().GetMissionStatusAsync();
    MissionMark::Recount(response);
    Summarize(_view->Tutorial(), MissionCategory::Tutorial, response);
    Summarize(_view->TimeLimited(), MissionCategory::TimeLimited, response);
    Summarize(_view->Chart(), MissionCategory::Chart, response);
    const MissionStatus* achievements = response.MissionStatuses.Find(0);
    _view->Achievement().SetNewBadgeActive(achievements && achievements->RewardBadge);

    LeadTo<TutorialMissionPresenter>(_view->Tutorial());
    LeadTo<TimeLimitedMissionPresenter>(_view->TimeLimited());
    LeadTo<ChartMissionPresenter>(_view->Chart());
    LeadTo<AchievementMissionPresenter>(_view->Achievement());
}

Task<> MissionTopPresenter::OpenAsync()
{
    if (!TutorialManager::IsMainTutorial())
        ShowNavigatorAsync(/*hasReward*/ false).Forget();
    return MissionPresenterBase::OpenAsync();
}

Task<> MissionTopPresenter::FinishOpenAsync()
{
    if (TutorialManager::IsMainTutorial()) {
        co_await TutorialManager::PlayAdvAsync(TutorialAdvSubId::FinishCardUpgradeMissionTop);
        ShowHostAsync(CharacterMaster::CafeStaff(), /*hasReward*/ false).Forget();
        _view->Tutorial().ShowTutorialNavigator();
        if (Player::Data->TutorialPhase == TutorialPhase::FinishCardUpgrade)
            TutorialActionId::SendTutorialAction(TutorialActionType::CloseMissionHelp);
    }
    co_await MissionPresenterBase::FinishOpenAsync();
}
