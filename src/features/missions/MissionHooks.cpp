#include "features/mileage/NextMileageCheckSaveData.h"
#include "features/missions/MissionCompletedModule.h"
#include "net/filters/CommonFilter.h"
#include "shared/Player.h"

namespace {

const HookUp clearedNotices(CommonFilter::OnCleared, MissionCompletedModule::Play);
const HookUp mileageNote(Player::OnSpendDiamonds, [] { NextMileageCheckSaveData::Load().RecordUseDiamond(); });

} // namespace
