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
    // When the suggested mission changes, closes the MissionDetailPopup of the previous mission. That popup may still
    // be open, because some missions are completed in another popup that opens on top of it.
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
