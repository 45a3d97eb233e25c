#pragma once

#include "master/MasterBase.h"
#include "master/events/EventMaster.h"
#include "shared/objects/Reward.h"

enum class EventAggregationType { MainAddPoint, Highscore, EngineSpecific, DailyAddPoint, CommonAddPoint };
const EnumTable& DescribeEnum(EventAggregationType);

// The period of an aggregation that does not share its event's.
struct EventAggregationTermMaster : MasterBase<int, EventAggregationTermMaster> {
    int AggregationId = 0;
    Date StartDate;
    Date ReceptionCloseDate;
    Date RankFixStartDate;
    Date ResultAnnouncementDate;

    int PrimaryKey() const { return AggregationId; }
    static const RecordTable<EventAggregationTermMaster>& Describe();
};

// One kind of points that an event counts and ranks.
struct EventAggregationBaseMaster : MasterBase<int, EventAggregationBaseMaster> {
    int Id = 0;
    int EventPrimaryKey = 0;
    EventAggregationType AggregationType{};
    std::string PointTypeName;
    std::string PointTypeIconName;

    const EventMaster* Event() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<EventAggregationBaseMaster>& Describe();
};

// A reward for reaching some points.
struct EventPointRewardMaster : MasterBase<int, EventPointRewardMaster> {
    int Id = 0;
    int AggregationPrimaryKey = 0;
    int RequiredPoint = 0;
    RewardCategory Category{};
    int RewardId = 0;
    int Amount = 0;

    const EventAggregationBaseMaster* Aggregation() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<EventPointRewardMaster>& Describe();
};

// A reward for a range of final ranks.
struct EventRankingRewardMaster : MasterBase<int, EventRankingRewardMaster> {
    int Id = 0;
    int AggregationPrimaryKey = 0;
    int LowestRanking = 0;  // the best rank of the range
    int HighestRanking = 0; // the worst
    RewardCategory Category{};
    int RewardId = 0;
    int Amount = 0;

    const EventAggregationBaseMaster* Aggregation() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<EventRankingRewardMaster>& Describe();
};
