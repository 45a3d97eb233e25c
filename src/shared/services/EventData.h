#pragma once

#include "core/Record.h"
#include "shared/objects/UserProfile.h"
#include "shared/services/EventTrump.h"

struct RaidBossMaster;

namespace Shared::Objects {

struct EventRank {
    // The number of the ranking over the whole event. Each daily ranking has the number of its day, from 1.
    static constexpr int MainNumber = 0;

    int Point = 0;
    int Rank = 0;
    std::shared_ptr<Objects::UserProfile> UserProfile;

    static const RecordTable<EventRank>& Describe();
};

// The player's state in one event. Each kind of event has a derived class.
struct EventDataBase {
    OrderedMap<std::tuple<int, int>, EventRank> Ranks; // by aggregation id and day number

    virtual ~EventDataBase() = default;

    static const UnionTable<EventDataBase>& DescribeUnion();

    static const RecordTable<EventDataBase>& Describe();
};

} // namespace Shared::Objects

namespace Shared::Services {

// The player's bingo card. In the reply to a live, it is the card from before the draw, so that the client can show the
// draw. Only RestPoint is the value from after the draw.
struct BingoModel {
    Bytes Numbers;      // the number in each cell; 0 once the ball with that number was drawn
    int CardNumber = 0; // 1 for the player's first card, 2 for the next one, and so on
    int RemainingBingoBallNum = 0;
    OrderedMap<int, int> GotRewards; // how often the card has brought each reward, by reward id
    int RestPoint = 0;               // points that are left over, because they do not pay for another ball yet

    static const RecordTable<BingoModel>& Describe();
};

// One draw of balls.
struct BingoLottery {
    Bytes BallNumbers;
    OrderedMap<int, int> Rewards; // how often the draw has brought each reward, by reward id

    static const RecordTable<BingoLottery>& Describe();
};

// One appearance of a raid boss. Number is 1 for the boss's first appearance, 2 for the second, and so on.
struct RaidBossInfo {
    int BossId = 0;
    int Number = 0;
    std::int64_t Hp = 0; // the remaining HP
    int Rank = 0;        // the player's rank among the attackers, by damage

    // Whether the gauges of bosses show the damage dealt so far instead of the remaining HP.
    static bool IsIncreaseHpMode();

    // Null when the tables do not know the boss.
    const RaidBossMaster* Master() const;
    std::string Name() const;
    // CurrentHp() is what the boss's gauge shows now. CalcStartHp() is what the gauge showed before an attack that
    // caused `damage`.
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
    std::vector<EventTrump> DrawCards; // the player's hand; the newest card is the last
    int TotalPoint = 0;                // the points that are staked on this hand so far
    int ResultGetPoint = 0;            // the points that the last live has added to the stake
    bool IsFlipCard = false; // whether a live has just dealt the newest card; true only in the reply to that live

    static const RecordTable<EventPokerData>& Describe();
};

struct EventRaidData : Objects::EventDataBase {
    // the boss as it is after this live's attack; empty if the live attacked no boss
    std::optional<RaidBossInfo> TargetBossInfo;
    int Damage = 0;
    std::vector<RaidBossInfo> DefeatBosses;
    int TotalDefeatCount = 0;

    static const RecordTable<EventRaidData>& Describe();
};

struct EventSlotData : Objects::EventDataBase {
    static constexpr int MaxMultiplier = 10;
    // Returns the multiplier of the slot machine's large bet. A play with this bet costs this many times the price, and
    // wins this many times the prize. During chance time, it also uses up this many of the plays that are left, so the
    // multiplier cannot be higher than their number.
    static int LargestBet(int chanceTimeCount)
    {
        return chanceTimeCount > 0 ? std::min(chanceTimeCount, MaxMultiplier) : MaxMultiplier;
    }

    int ChanceTimeCount = 0;
    int ResultGetMedalBaseAmount = 0; // the medals that the last live earned, before bonuses

    static const RecordTable<EventSlotData>& Describe();
};

} // namespace Shared::Services
