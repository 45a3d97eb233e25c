#pragma once

#include "master/MasterBase.h"
#include "master/events/EventMaster.h"
#include "master/events/IEventAggregationTermMaster.h"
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

    // Its own period if it has one, else its event's.
    const IEventAggregationTermMaster& TermMaster() const;
    Date StartDate() const { return TermMaster().StartDate; }
    Date ReceptionCloseDate() const { return TermMaster().ReceptionCloseDate; }
    Date RankFixStartDate() const { return TermMaster().RankFixStartDate; }
    Date ResultAnnouncementDate() const { return TermMaster().ResultAnnouncementDate; }

    // The high score of a medley is named after its set list too.
    std::string GetName() const;
    std::string GetPointTypeIconPath() const;
    // Its event, if playing that costs a stock; else null.
    const EventMaster* GetStockUseMaster() const;

    mutable std::optional<IEventAggregationTermMaster> CachedTermMaster; // read it through TermMaster()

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
    Shared::Objects::Reward ToReward() const { return {Category, RewardId, Amount}; }

    // What was earned on the way from one number of points to the other.
    static std::vector<Shared::Objects::Reward> GetRewards(int aggregationId, int prevPoint, int currentPoint);

    // Client only. Shows just those, and nothing when there are none.
    static Task<void> ShowRewardPopupAsync(int aggregationId, int prevPoint, int currentPoint);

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
    Shared::Objects::Reward ToReward() const { return {Category, RewardId, Amount}; }

    // What that rank brings.
    static std::vector<Shared::Objects::Reward> GetRewards(int aggregationId, int rank);

    int PrimaryKey() const { return Id; }
    static const RecordTable<EventRankingRewardMaster>& Describe();
};
