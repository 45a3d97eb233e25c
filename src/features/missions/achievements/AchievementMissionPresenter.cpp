#include "features/missions/achievements/AchievementMissionPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "features/items/ConvertedRewardsPopup.h"
#include "features/missions/MissionMark.h"
#include "features/missions/achievements/AchievementCompletePopup.h"
#include "features/missions/achievements/AchievementListView.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/missions/MissionMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/api/IMissionService.h"
#include "shared/helpers/TableFilter.h"

class AchievementMissionDebugStarter : public DebugStarterBase<AchievementMissionPresenter> {};

REGISTER_COMPONENT(AchievementMissionPresenter, MissionPresenterBase);
REGISTER_COMPONENT(AchievementMissionDebugStarter);

static const SceneLink achievementMissionLink("AchievementMission");

Task<> AchievementMissionPresenter::InitializeAsync()
{
    _titleHeaderModule->UpdateData(CommonTextType::DJRoad, EnumText(MissionCategory::Achievement));
    const auto service = ApiClient::Create<Shared::Services::IMissionService>();
    _res = co_await Merged(service.ReceiveRewardAndGetAchievementsAsync());
    MissionMark::TakeOffAchievements(_res.RewardedIds);

    // The tables lack some of the achievements if an update could not be downloaded. Such achievements are left out.
    TableFilter filter;
    filter.Keep<AchievementMaster>(_res.Values);
    filter.Keep<AchievementMaster>(_res.RewardedIds);
    std::vector<AchievementItem> items;
    for (const auto& [id, value] : _res.Values)
        items.push_back({AchievementMaster::Get(id), value});
    std::ranges::stable_sort(items, std::greater(), [](const auto& item) { return item.Achievement->EventType; });
    _view->SetData(std::move(items));
}

Task<> AchievementMissionPresenter::OpenAsync()
{
    ShowNavigatorAsync(!_res.RewardedIds.empty()).Forget();
    return MissionPresenterBase::OpenAsync();
}

Task<> AchievementMissionPresenter::FinishOpenAsync()
{
    if (!_res.RewardedIds.empty())
        co_await OpenPopupAsync<AchievementCompletePopup>(_res.RewardedIds);
    co_await ConvertedRewardsPopup::ShowAsync(_res.Inventory);
    co_await MissionPresenterBase::FinishOpenAsync();
}
