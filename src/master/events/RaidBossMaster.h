#pragma once

#include "master/MasterBase.h"
#include "master/cards/ParameterMasters.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/IEventTargetMaster.h"
#include "shared/logic/LiveTypes.h"
#include "shared/objects/CardParameters.h"

struct CardMaster;
struct UnitMaster;

// A boss of a raid event. Its id is that of its aggregation.
struct RaidBossMaster : MasterBase<int, RaidBossMaster>, IEventTargetMaster {
    int AggregationPrimaryKey = 0;
    int RoomId = 0;
    int EventId = 0;
    std::string Name;
    std::int64_t Hp = 0;
    Date StartDate;
    Date EndDate;
    std::vector<int> SpecificBonusCharacterIds;
    int CharacterMatchParameterBonusPrimaryKey = 0;
    bool UseRandomUnitImage = false;
    std::vector<int> BonusCardIds;
    std::vector<int> CardMatchParameterBonusesPrimaryKey;
    std::vector<int> DailyRewardMultipliers;

    // The first that is there now, and the one that rooms of that kind attack; or null.
    static const RaidBossMaster* GetCurrent(int eventId);
    static const RaidBossMaster* OfRoom(int eventId, int roomId);

    const EventAggregationBaseMaster* Aggregation() const override;
    const ParameterBonusMaster* CharacterMatchParameterBonus() const override;
    std::vector<const ParameterBonusMaster*> CardMatchParameterBonuses() const;

    // Cards beyond the last bonus share it.
    const ParameterBonusMaster* GetCardMatchParameterBonus(int index) const;
    void GetParameterBonusPercents(const CardMaster* card, CardParameters& result) const override;

    float GetHpRate(float currentHp) const;
    // A whole number, rounded down; but a boss that still stands has at least 1.
    std::string GetHpPercentageString(std::int64_t currentHp) const;

    // For a boss that appears as a unit: picks one that none of these costumes belongs to, for all screens from now on.
    void SetRandomTextureId(const std::vector<int>& clothIds) const;
    std::string GetTexturePath(ScoreRank scoreRank) const;

    // Client only.
    TextureTask GetTextureAsync(ScoreRank scoreRank) const;
    TextureTask GetNameTextureAsync() const;
    TextureTask GetResultTextureAsync() const;

    mutable const UnitMaster* ShownUnit = nullptr; // what SetRandomTextureId picked

    int PrimaryKey() const { return AggregationPrimaryKey; }
    static const RecordTable<RaidBossMaster>& Describe();
};

// A line on a boss's gauge that rewards whoever crosses it.
struct RaidBossHpBonusMaster : MasterBase<int, RaidBossHpBonusMaster> {
    int Id = 0;
    int AggregationId = 0;
    std::int64_t Hp = 0;
    std::string Name;

    std::vector<Shared::Objects::Reward> Rewards() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<RaidBossHpBonusMaster>& Describe();
};

// A reward of such a line.
struct RaidBossHpBonusDetailMaster : MasterBase<int, RaidBossHpBonusDetailMaster> {
    int Id = 0;
    int BonusId = 0;
    int RewardStockId = 0;
    int RewardAmount = 0;

    int PrimaryKey() const { return Id; }
    static const RecordTable<RaidBossHpBonusDetailMaster>& Describe();
};
