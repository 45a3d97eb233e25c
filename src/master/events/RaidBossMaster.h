#pragma once

#include "master/MasterBase.h"
#include "master/cards/ParameterMasters.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/IEventTargetMaster.h"
#include "shared/logic/LiveTypes.h"
#include "shared/objects/CardParameters.h"

struct CardMaster;
struct UnitMaster;

// A boss of a raid event. It has the same id as the aggregation of its points.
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

    // GetCurrent() returns the event's first boss that is within its term now. OfRoom() returns the event's boss that
    // is attacked in the rooms of this MultiRoomMaster. Both return null when there is no such boss.
    static const RaidBossMaster* GetCurrent(int eventId);
    static const RaidBossMaster* OfRoom(int eventId, int roomId);

    const EventAggregationBaseMaster* Aggregation() const override;
    const ParameterBonusMaster* CharacterMatchParameterBonus() const override;
    std::vector<const ParameterBonusMaster*> CardMatchParameterBonuses() const;

    // The bonus for the card at this index of BonusCardIds. When there are fewer bonuses than cards, the last bonus
    // applies to all remaining cards.
    const ParameterBonusMaster* GetCardMatchParameterBonus(int index) const;
    void GetParameterBonusPercents(const CardMaster* card, CardParameters& result) const override;

    float GetHpRate(float currentHp) const;
    // The remaining hit points as a whole percentage. It is rounded down, but is at least 1 as long as the boss is not
    // defeated.
    std::string GetHpPercentageString(std::int64_t currentHp) const;

    // Chooses a random band, whose picture then stands for the boss during lives. Leaves out each band that has a
    // member on the live's stage: `clothIds` are the ids of the cards whose costumes are worn there. Does nothing
    // unless UseRandomUnitImage is set.
    void SetRandomTextureId(const std::vector<int>& clothIds) const;
    std::string GetTexturePath(ScoreRank scoreRank) const;

    // Only the client has these functions.
    TextureTask GetTextureAsync(ScoreRank scoreRank) const;
    TextureTask GetNameTextureAsync() const;
    TextureTask GetResultTextureAsync() const;

    mutable const UnitMaster* ShownUnit = nullptr; // the band that SetRandomTextureId() has chosen

    int PrimaryKey() const { return AggregationPrimaryKey; }
    static const RecordTable<RaidBossMaster>& Describe();
};

// An HP line of a boss. The player whose attack lowers the boss's health to Hp or below gets the rewards.
struct RaidBossHpBonusMaster : MasterBase<int, RaidBossHpBonusMaster> {
    int Id = 0;
    int AggregationId = 0;
    std::int64_t Hp = 0;
    std::string Name;

    std::vector<Shared::Objects::Reward> Rewards() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<RaidBossHpBonusMaster>& Describe();
};

struct RaidBossHpBonusDetailMaster : MasterBase<int, RaidBossHpBonusDetailMaster> {
    int Id = 0;
    int BonusId = 0;
    int RewardStockId = 0;
    int RewardAmount = 0;

    int PrimaryKey() const { return Id; }
    static const RecordTable<RaidBossHpBonusDetailMaster>& Describe();
};
