#include "features/home/HomeMissionView.h"

#include "engine/scene/Scenes.h"
#include "features/missions/MissionDetailPopup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "shared/services/MissionRecords.h"
#include "ui/input/InputValidate.h"
#include "ui/text/LoopText.h"

using Shared::Services::HomeMissionData;

REGISTER_COMPONENT(HomeMissionView);

void HomeMissionView::SetMission(const std::optional<HomeMissionData>& data)
{
    const MissionDetailMaster* mission = data ? MissionDetailMaster::GetOrDefault(data->MissionId) : nullptr;
    _missionBalloon->SetActive(mission != nullptr);
    // When another mission is suggested, closes the MissionDetailPopup of the former one. This popup can still be open,
    // because the player completes some missions in a second popup on top of it.
    const int id = mission ? mission->Id : 0;
    if (const auto former = FindFirst<MissionDetailPopup>(); std::exchange(_missionId, id) != id && former)
        former->HideAsync().Forget();
    if (!mission)
        return;
    const auto shared = std::make_shared<const HomeMissionData>(*data);
    _missionCategory->SetText(mission->Panel()->Group()->Name);
    _missionDetail->Run(InputValidate::Cleanup(IMissionDetailExtensions::GetMissionDescription(mission, shared)));
    _opening.End();
    _opening = OnPress(this, _missionBalloon, [mission, shared] {
        return OpenPopupAsync<MissionDetailPopup>(IMissionDetail(mission), shared->CurrentValue, MissionData(shared));
    });
}
