#include "master/events/RaidBossMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/cards/CardMaster.h"
#include "master/cards/ParameterMasters.h"

static const MasterRegistration<RaidBossMaster> raidBossRegistration;
static const MasterRegistration<RaidBossHpBonusMaster> raidBossHpBonusRegistration;
static const MasterRegistration<RaidBossHpBonusDetailMaster> raidBossHpBonusDetailRegistration;

const RecordTable<RaidBossMaster>& RaidBossMaster::Describe()
{
    static const RecordTable<RaidBossMaster> table{
        "RaidBossMaster",
        {0, "AggregationPrimaryKey", &RaidBossMaster::AggregationPrimaryKey, "EventAggregationBaseMaster"},
        {1, "RoomId", &RaidBossMaster::RoomId},
        {2, "EventId", &RaidBossMaster::EventId},
        {3, "Name", &RaidBossMaster::Name},
        {4, "Hp", &RaidBossMaster::Hp},
        {5, "StartDate", &RaidBossMaster::StartDate},
        {6, "EndDate", &RaidBossMaster::EndDate},
        {7, "SpecificBonusCharacterIds", &RaidBossMaster::SpecificBonusCharacterIds},
        {8, "CharacterMatchParameterBonusPrimaryKey", &RaidBossMaster::CharacterMatchParameterBonusPrimaryKey,
         "ParameterBonusMaster"},
        {9, "UseRandomUnitImage", &RaidBossMaster::UseRandomUnitImage},
        {10, "BonusCardIds", &RaidBossMaster::BonusCardIds},
        {11, "CardMatchParameterBonusesPrimaryKey", &RaidBossMaster::CardMatchParameterBonusesPrimaryKey,
         "ParameterBonusMaster"},
        {12, "DailyRewardMultipliers", &RaidBossMaster::DailyRewardMultipliers},
    };
    return table;
}

const EventAggregationBaseMaster* RaidBossMaster::Aggregation() const
{
    return Follow<EventAggregationBaseMaster>(AggregationPrimaryKey);
}

const ParameterBonusMaster* RaidBossMaster::CharacterMatchParameterBonus() const
{
    return Follow<ParameterBonusMaster>(CharacterMatchParameterBonusPrimaryKey);
}

std::vector<const ParameterBonusMaster*> RaidBossMaster::CardMatchParameterBonuses() const
{
    return Follow<ParameterBonusMaster>(CardMatchParameterBonusesPrimaryKey);
}

const RecordTable<RaidBossHpBonusMaster>& RaidBossHpBonusMaster::Describe()
{
    static const RecordTable<RaidBossHpBonusMaster> table{
        "RaidBossHpBonusMaster",
        {0, "Id", &RaidBossHpBonusMaster::Id},
        {1, "AggregationId", &RaidBossHpBonusMaster::AggregationId},
        {2, "Hp", &RaidBossHpBonusMaster::Hp},
        {3, "Name", &RaidBossHpBonusMaster::Name},
    };
    return table;
}

const RecordTable<RaidBossHpBonusDetailMaster>& RaidBossHpBonusDetailMaster::Describe()
{
    static const RecordTable<RaidBossHpBonusDetailMaster> table{
        "RaidBossHpBonusDetailMaster",
        {0, "Id", &RaidBossHpBonusDetailMaster::Id},
        {1, "BonusId", &RaidBossHpBonusDetailMaster::BonusId},
        {2, "RewardStockId", &RaidBossHpBonusDetailMaster::RewardStockId},
        {3, "RewardAmount", &RaidBossHpBonusDetailMaster::RewardAmount},
    };
    return table;
}

const ParameterBonusMaster* RaidBossMaster::GetCardMatchParameterBonus(int index) const
{
    const std::vector<const ParameterBonusMaster*> bonuses = CardMatchParameterBonuses();
    return bonuses.at(std::min<std::size_t>(index, bonuses.size() - 1));
}

void RaidBossMaster::GetParameterBonusPercents(const CardMaster* card, CardParameters& result) const
{
    result = {};
    if (std::ranges::count(SpecificBonusCharacterIds, card->CharacterPrimaryKey) > 0)
        CharacterMatchParameterBonus()->AddBonus(result);
    if (const auto listed = std::ranges::find(BonusCardIds, card->Id); listed != BonusCardIds.end())
        GetCardMatchParameterBonus(static_cast<int>(listed - BonusCardIds.begin()))->AddBonus(result);
}
