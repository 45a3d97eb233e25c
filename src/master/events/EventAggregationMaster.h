#pragma once

#include "master/MasterBase.h"
#include "master/events/EventMaster.h"
#include "master/events/IEventAggregationTermMaster.h"
#include "shared/objects/Reward.h"

enum class EventAggregationType { MainAddPoint, Highscore, EngineSpecific, DailyAddPoint, CommonAddPoint };
const EnumTable& DescribeEnum(EventAggregationType);

// The dates of an aggregation. An aggregation without a row in this table has the dates of its event.
struct EventAggregationTermMaster : MasterBase<int, EventAggregationTermMaster> {
    int AggregationId = 0;
    Date StartDate;
    Date ReceptionCloseDate;
    Date RankFixStartDate;
    Date ResultAnnouncementDate;

    int PrimaryKey() const { return AggregationId; }
    static const RecordTable<EventAggregationTermMaster>& Describe();
};

// One kind of points that players collect in an event, with a ranking of its own. The code calls this an aggregation.
struct EventAggregationBaseMaster : MasterBase<int, EventAggregationBaseMaster> {
    int Id = 0;
    int EventPrimaryKey = 0;
    EventAggregationType AggregationType{};
    std::string PointTypeName;
    std::string PointTypeIconName;

    const EventMaster* Event() const;

    // The aggregation's own dates if it has any, otherwise the dates of its event.
    const IEventAggregationTermMaster& TermMaster() const;
    Date StartDate() const { return TermMaster().StartDate; }
    Date ReceptionCloseDate() const { return TermMaster().ReceptionCloseDate; }
    Date RankFixStartDate() const { return TermMaster().RankFixStartDate; }
    Date ResultAnnouncementDate() const { return TermMaster().ResultAnnouncementDate; }

    // The name of what is counted, such as points. For the high scores of a medley event, it begins with the name of
    // the set list.
    std::string GetName() const;
    std::string GetPointTypeIconPath() const;
    // The aggregation's event, if playing in this event costs items; otherwise null.
    const EventMaster* GetStockUseMaster() const;

    // a cache for TermMaster(); call that function instead
    mutable std::optional<IEventAggregationTermMaster> CachedTermMaster;

    int PrimaryKey() const { return Id; }
    static const RecordTable<EventAggregationBaseMaster>& Describe();
};

struct EventPointRewardMaster : MasterBase<int, EventPointRewardMaster> {
    int Id = 0;
    int AggregationPrimaryKey = 0;
    int RequiredPoint = 0;
    RewardCategory Category{};
    int RewardId = 0;
    int Amount = 0;

    const EventAggregationBaseMaster* Aggregation() const;
    Shared::Objects::Reward ToReward() const { return {Category, RewardId, Amount}; }

    static std::vector<Shared::Objects::Reward> GetRewards(int aggregationId, int prevPoint, int currentPoint);

    // Opens a popup with the rewards that GetRewards() returns. Does nothing when there are none. Only the client has
    // this function.
    static Task<void> ShowRewardPopupAsync(int aggregationId, int prevPoint, int currentPoint);

    int PrimaryKey() const { return Id; }
    static const RecordTable<EventPointRewardMaster>& Describe();
};

// A reward for all players who end within a range of ranks.
struct EventRankingRewardMaster : MasterBase<int, EventRankingRewardMaster> {
    int Id = 0;
    int AggregationPrimaryKey = 0;
    int LowestRanking = 0;  // the best rank of the range
    int HighestRanking = 0; // the worst rank of the range
    RewardCategory Category{};
    int RewardId = 0;
    int Amount = 0;

    const EventAggregationBaseMaster* Aggregation() const;
    Shared::Objects::Reward ToReward() const { return {Category, RewardId, Amount}; }

    static std::vector<Shared::Objects::Reward> GetRewards(int aggregationId, int rank);

    int PrimaryKey() const { return Id; }
    static const RecordTable<EventRankingRewardMaster>& Describe();
};
