#pragma once

#include "core/Record.h"
#include "shared/objects/UserProfile.h"
#include "shared/services/EventTrump.h"

struct RaidBossMaster;

namespace Shared::Objects {

// One place of a ranking.
struct EventRank {
    // The day number of the ranking over the whole event.
    static constexpr int MainNumber = 0;

    int Point = 0;
    int Rank = 0;
    std::shared_ptr<Objects::UserProfile> UserProfile;

    static const RecordTable<EventRank>& Describe();
};

// The player's state in one event; each kind of event has its own record.
struct EventDataBase {
    OrderedMap<std::tuple<int, int>, EventRank> Ranks; // by aggregation id and day number

    virtual ~EventDataBase() = default;

    static const UnionTable<EventDataBase>& DescribeUnion();

    static const RecordTable<EventDataBase>& Describe();
};

} // namespace Shared::Objects

namespace Shared::Services {

// The player's bingo card.
struct BingoModel {
    Bytes Numbers;                   // by cell; 0 once its ball was drawn
    int CardNumber = 0;              // counts the player's cards
    int RemainingBingoBallNum = 0;   // before the balls of the lottery that comes with it
    OrderedMap<int, int> GotRewards; // reward id to the times it was received
    int RestPoint = 0;               // gathered towards the next ball

    static const RecordTable<BingoModel>& Describe();
};

// One draw of balls.
struct BingoLottery {
    Bytes BallNumbers;
    OrderedMap<int, int> Rewards; // reward id to count

    static const RecordTable<BingoLottery>& Describe();
};

// One appearance of a raid boss.
struct RaidBossInfo {
    int BossId = 0;
    int Number = 0;
    std::int64_t Hp = 0; // what is left
    int Rank = 0;        // the player's, by damage

    // Whether gauges show the damage dealt instead of what is left.
    static bool IsIncreaseHpMode();

    // Null when the tables do not know the boss.
    const RaidBossMaster* Master() const;
    std::string Name() const;
    // What a gauge shows now, and what it showed before an attack.
    std::int64_t CurrentHp() const;
    std::int64_t CalcStartHp(std::int64_t damage) const;
    bool IsPastRaid() const { return Hp == 0; }

    static const RecordTable<RaidBossInfo>& Describe();
};

struct EventBingoData : Objects::EventDataBase {
    Services::BingoModel BingoModel;
    std::optional<BingoLottery> Lottery;

    static const RecordTable<EventBingoData>& Describe();
};

struct EventMedleyData : Objects::EventDataBase {
    static const RecordTable<EventMedleyData>& Describe();
};

struct EventPokerData : Objects::EventDataBase {
    std::vector<EventTrump> DrawCards; // the newest last
    int TotalPoint = 0;                // staked on this hand so far
    int ResultGetPoint = 0;            // what the last live added
    bool IsFlipCard = false;           // the last live drew the newest card

    static const RecordTable<EventPokerData>& Describe();
};

struct EventRaidData : Objects::EventDataBase {
    std::optional<RaidBossInfo> TargetBossInfo; // after the last live's attack
    int Damage = 0;
    std::vector<RaidBossInfo> DefeatBosses;
    int TotalDefeatCount = 0;

    static const RecordTable<EventRaidData>& Describe();
};

struct EventSlotData : Objects::EventDataBase {
    static constexpr int MaxMultiplier = 10;

    int ChanceTimeCount = 0;
    int ResultGetMedalBaseAmount = 0; // earned by the last live, before bonuses

    static const RecordTable<EventSlotData>& Describe();
};

} // namespace Shared::Services
