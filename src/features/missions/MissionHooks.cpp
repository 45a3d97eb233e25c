#include "features/mileage/NextMileageCheckSaveData.h"
#include "features/missions/MissionCompletedModule.h"
#include "features/missions/MissionMark.h"
#include "net/filters/CommonFilter.h"
#include "shared/Player.h"

namespace {

void NoteCleared(const std::vector<int>& missionIds, const std::vector<int>& achievementIds)
{
    MissionMark::NoteCleared(missionIds, achievementIds);
    MissionCompletedModule::Play(missionIds, achievementIds);
}

const HookUp clearedNotices(CommonFilter::OnCleared, NoteCleared);
const HookUp mileageNote(Player::OnSpendDiamonds, [] { NextMileageCheckSaveData::Load().RecordUseDiamond(); });

} // namespace
