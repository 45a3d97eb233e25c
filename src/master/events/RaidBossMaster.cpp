#include "master/events/RaidBossMaster.h"

#include "core/Format.h"
#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/cards/CardMaster.h"
#include "master/cards/ParameterMasters.h"
#include "shared/helpers/Collections.h"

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

const RaidBossMaster* RaidBossMaster::GetCurrent(int eventId)
{
    return FirstOrDefault(
        [eventId](const RaidBossMaster* boss) { return boss->EventId == eventId && boss->IsValidTerm(); });
}

const RaidBossMaster* RaidBossMaster::OfRoom(int eventId, int roomId)
{
    return FirstOrDefault(
        [=](const RaidBossMaster* boss) { return boss->EventId == eventId && boss->RoomId == roomId; });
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

std::vector<Shared::Objects::Reward> RaidBossHpBonusMaster::Rewards() const
{
    std::vector<Shared::Objects::Reward> rewards;
    for (const RaidBossHpBonusDetailMaster* row : RaidBossHpBonusDetailMaster::GetList())
        if (row->BonusId == Id)
            rewards.push_back({RewardCategory::Stock, row->RewardStockId, row->RewardAmount});
    return rewards;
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

float RaidBossMaster::GetHpRate(float currentHp) const
{
    return Hp == 0 ? 0 : currentHp / static_cast<float>(Hp);
}

std::string RaidBossMaster::GetHpPercentageString(std::int64_t currentHp) const
{
    const std::int64_t percent = Hp == 0 ? 0 : currentHp * 100 / Hp;
    return std::to_string(percent < 1 && currentHp > 0 ? 1 : percent);
}

void RaidBossMaster::SetRandomTextureId(const std::vector<int>& clothIds) const
{
    if (!UseRandomUnitImage)
        return;

    std::vector<int> unitsOnStage;
    for (const int clothId : clothIds)
        unitsOnStage.push_back(CardMaster::Get(clothId)->Character()->UnitPrimaryKey);
    ShownUnit = Orvel::Extensions::RandomOrDefault(UnitMaster::Where(
        [&](const UnitMaster* unit) { return unit->CanTraining && std::ranges::count(unitsOnStage, unit->Id) == 0; }));
}

std::string RaidBossMaster::GetTexturePath(ScoreRank scoreRank) const
{
    const std::string textureId = ShownUnit ? Format("unit_{0}", ShownUnit->Id) : std::to_string(AggregationPrimaryKey);
    return Format("ondemand/event/raid_boss/raid_boss_{0}_{1}.png", textureId, static_cast<int>(scoreRank));
}
