#include "shared/logic/RoomRules.h"

#include "master/events/EventBonusMasters.h"
#include "master/events/EventMaster.h"
#include "master/music/MusicMaster.h"
#include "shared/Player.h"

namespace Shared::Logic {

const EventSpecificBonusMaster* BonusInRoom(LiveType type, const EventMaster* event)
{
    return type == LiveType::SingleBattle && event ? EventSpecificBonusMaster::GetOrDefault(event->Id) : nullptr;
}

const EventMaster* BonusEventInRoom(LiveType type, const RaidBossMaster* boss, const EventMaster* event)
{
    return type == LiveType::SingleBattle || boss ? event : nullptr;
}

bool IsOfferedInRoom(const MusicMaster* music, bool isFairUseOnly)
{
    return !music->IsLesson() && !music->IsHidden && music->IsValidTerm() && music->IsValid(ChartSectionType::Middle)
           && (!isFairUseOnly || music->CanFairUse) && Player::IsOwnedMusic(music);
}

} // namespace Shared::Logic
