#include "features/missions/panels/MissionPanelPresenterBase.h"

#include "app/header/TitleHeaderModule.h"
#include "features/missions/MissionMark.h"
#include "features/missions/panels/MissionPanelModule.h"
#include "master/missions/MissionMaster.h"
#include "master/music/MusicMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/api/IMissionService.h"

using namespace Shared::Services;

REGISTER_COMPONENT(MissionPanelPresenterBase, MissionPresenterBase);

Task<> MissionPanelPresenterBase::InitializeAsync()
{
    _titleHeaderModule->UpdateData(CommonTextType::DJRoad, EnumText(Category()));
    const auto service = ApiClient::Create<IMissionService>();
    const auto response = std::make_shared<MissionReceiveResponse>(
        co_await Merged(service.ReceiveRewardAndGetMissionDetailsAsync(Category())));
    for (const auto& [groupId, group] : response->Groups) {
        // From the ids that it gets here, MissionMark finds out whether the server's last count included this group.
        // The server does not count missions of steps that have not begun, even if these missions are complete. So the
        // ids of later steps would mislead MissionMark, and only those of the first step with new rewards are passed.
        const auto paid =
            std::ranges::find_if(group.Panels, [](const auto& panel) { return !panel.second.RewardedIds.empty(); });
        if (paid == group.Panels.end())
            continue;
        _hasReward = true;
        MissionMark::TakeOffMissions(paid->second.RewardedIds);
    }

    const auto panels = MissionPanelMaster::Where([this](const MissionPanelMaster* panel) {
        return panel->Group()->Category == Category() && panel->Group()->IsValidTerm();
    });
    _panelModule->SetDataAsync(panels, response).Forget();
}

MissionReceiveResponse MissionPanelPresenterBase::GetMock() const
{
    MissionReceiveResponse mock;
    for (const MissionGroupMaster* group : MissionGroupMaster::GetList())
        if (group->Category == Category())
            mock.Groups[group->Id] = {.State = AchieveState::JustComplete, .Step = 1};
    for (const MissionPanelMaster* panel : MissionPanelMaster::GetList())
        if (MissionGroup* group = mock.Groups.Find(panel->GroupPrimaryKey))
            group->Panels[panel->Id].State = AchieveState::JustComplete;
    for (const MissionDetailMaster* mission : MissionDetailMaster::GetList())
        if (MissionGroup* group = mock.Groups.Find(mission->Panel()->GroupPrimaryKey))
            group->Panels[mission->PanelPrimaryKey].Values[mission->Id] = 0;
    mock.ChallengeMusicId = MusicMaster::Where([](const MusicMaster* song) { return !song->IsLesson(); }).at(0)->Id;
    return mock;
}
