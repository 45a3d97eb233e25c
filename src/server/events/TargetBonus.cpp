#include "server/events/TargetBonus.h"

#include "master/events/EventBonusMasters.h"
#include "master/events/RaidBossMaster.h"

const IParameterBonusMaster* Server::BonusOf(const EventAggregationBaseMaster* target)
{
    if (!target)
        return nullptr;
    if (const auto* boss = RaidBossMaster::GetOrDefault(target->Id))
        return boss;
    return EventMedleySetlistMaster::GetOrDefault(target->Id);
}
