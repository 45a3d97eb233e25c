#pragma once

#include "core/Record.h"
#include "shared/objects/UserProfile.h"
#include "shared/objects/Voltage.h"
#include "shared/services/EventData.h"
#include "shared/services/EventTrump.h"

namespace Shared::Objects {

// One reason for which a live earned event points, such as its score rank, and the points for it.
struct EventPointDetail {
    std::string Name;
    int Point = 0;
    int Rank = 0; // the rank whose icon is shown beside this reason, from 1; 0: no icon

    static const RecordTable<EventPointDetail>& Describe();
};

// What the player has gained in one event through one live.
struct EventResponse {
    int EventId = 0;
    std::shared_ptr<EventDataBase> EventData;
    int ParameterBonusPoint = 0;
    // The number of points up to which the player has already seen the rewards, by aggregation id. The client only
    // shows the rewards above this number.
    OrderedMap<int, int> LastRewardRequiredPoints;
    std::vector<EventPointDetail> PointDetails;

    static const RecordTable<EventResponse>& Describe();
};

} // namespace Shared::Objects

namespace Shared::Services {

// What the main screen of an event needs when it opens.
struct EventInfo {
    std::shared_ptr<Objects::EventDataBase> EventData;
    OrderedMap<int, int> AffectedStocks; // the new amounts, by stock id
    // The number of points up to which the player has already seen the rewards, by aggregation id. The client only
    // shows the rewards above this number.
    OrderedMap<int, int> LastRewardRequiredPoints;
    int MissionRewardCount = 0;

    static const RecordTable<EventInfo>& Describe();
};

// One ranking. Borders has the places at which the rewards change.
struct EventRankingInfo {
    std::vector<Objects::EventRank> AroundMeRankings;
    std::vector<Objects::EventRank> TopRankings;
    std::vector<Objects::EventRank> Borders;

    static const RecordTable<EventRankingInfo>& Describe();
};

// The player's places in the rankings of a medley event's set lists.
struct SetlistRankingData {
    int EventPoint = 0;
    OrderedMap<int, Objects::EventRank> Ranks; // by the set list's aggregation id

    static const RecordTable<SetlistRankingData>& Describe();
};

// The reply to giving up a poker hand: the new hand, and the stamina that is left after paying for it.
struct EventPokerFoldResponse {
    static constexpr int FoldVoltageUseCount = 1;

    std::vector<EventTrump> DrawCards;
    Objects::Voltage Voltage;
    OrderedMap<int, int> Stocks;

    static const RecordTable<EventPokerFoldResponse>& Describe();
};

// TotalDefeatCount: how many bosses all players together have beaten in this turn of the event. TodayAttackCounts: how
// often the caller has attacked each boss today, by boss id.
struct RaidActiveBossesResponse {
    std::vector<RaidBossInfo> Bosses;
    int TotalDefeatCount = 0;
    OrderedMap<int, int> TodayAttackCounts;

    static const RecordTable<RaidActiveBossesResponse>& Describe();
};

// A player who has earned an HP bonus: the attack of this player took the boss's HP to an HP line or below it.
struct RaidBossHpBonusUser {
    int HpBonusId = 0;
    std::shared_ptr<Objects::UserProfile> Profile;
    Date ReachingTime;

    static const RecordTable<RaidBossHpBonusUser>& Describe();
};

// The damage ranking of one appearance of a boss.
struct RaidRankingData {
    EventRankingInfo RankingInfo;
    std::vector<RaidBossHpBonusUser> HpBonusUsers;

    static const RecordTable<RaidRankingData>& Describe();
};

// One spin of the slot machine.
struct SlotResult {
    int SlotRewardId = 0;
    OrderedMap<int, int> Stocks;
    int ChanceTimeCount = 0;
    int SlotEffectId = 0;

    static const RecordTable<SlotResult>& Describe();
};

} // namespace Shared::Services
