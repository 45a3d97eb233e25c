#include "master/events/EventAggregationMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/events/EventBonusMasters.h"

static const MasterRegistration<EventAggregationTermMaster> eventAggregationTermRegistration;
static const MasterRegistration<EventAggregationBaseMaster> eventAggregationBaseRegistration;
static const MasterRegistration<EventPointRewardMaster> eventPointRewardRegistration;
static const MasterRegistration<EventRankingRewardMaster> eventRankingRewardRegistration;

const EnumTable& DescribeEnum(EventAggregationType)
{
    using enum EventAggregationType;
    static const EnumTable table{
        {MainAddPoint, "MainAddPoint"},   {Highscore, "Highscore"},           {EngineSpecific, "EngineSpecific"},
        {DailyAddPoint, "DailyAddPoint"}, {CommonAddPoint, "CommonAddPoint"},
    };
    return table;
}

const RecordTable<EventAggregationTermMaster>& EventAggregationTermMaster::Describe()
{
    static const RecordTable<EventAggregationTermMaster> table{
        "EventAggregationTermMaster",
        {0, "AggregationId", &EventAggregationTermMaster::AggregationId},
        {1, "StartDate", &EventAggregationTermMaster::StartDate},
        {2, "ReceptionCloseDate", &EventAggregationTermMaster::ReceptionCloseDate},
        {3, "RankFixStartDate", &EventAggregationTermMaster::RankFixStartDate},
        {4, "ResultAnnouncementDate", &EventAggregationTermMaster::ResultAnnouncementDate},
    };
    return table;
}

const RecordTable<EventAggregationBaseMaster>& EventAggregationBaseMaster::Describe()
{
    static const RecordTable<EventAggregationBaseMaster> table{
        "EventAggregationBaseMaster",
        {0, "Id", &EventAggregationBaseMaster::Id},
        {1, "EventPrimaryKey", &EventAggregationBaseMaster::EventPrimaryKey, "EventMaster"},
        {2, "AggregationType", &EventAggregationBaseMaster::AggregationType},
        {3, "PointTypeName", &EventAggregationBaseMaster::PointTypeName},
        {4, "PointTypeIconName", &EventAggregationBaseMaster::PointTypeIconName},
    };
    return table;
}

const EventMaster* EventAggregationBaseMaster::Event() const
{
    return Follow<EventMaster>(EventPrimaryKey);
}

const RecordTable<EventPointRewardMaster>& EventPointRewardMaster::Describe()
{
    static const RecordTable<EventPointRewardMaster> table{
        "EventPointRewardMaster",
        {0, "Id", &EventPointRewardMaster::Id},
        {1, "AggregationPrimaryKey", &EventPointRewardMaster::AggregationPrimaryKey, "EventAggregationBaseMaster"},
        {2, "RequiredPoint", &EventPointRewardMaster::RequiredPoint},
        {3, "Category", &EventPointRewardMaster::Category},
        {4, "RewardId", &EventPointRewardMaster::RewardId},
        {5, "Amount", &EventPointRewardMaster::Amount},
    };
    return table;
}

const EventAggregationBaseMaster* EventPointRewardMaster::Aggregation() const
{
    return Follow<EventAggregationBaseMaster>(AggregationPrimaryKey);
}

const RecordTable<EventRankingRewardMaster>& EventRankingRewardMaster::Describe()
{
    static const RecordTable<EventRankingRewardMaster> table{
        "EventRankingRewardMaster",
        {0, "Id", &EventRankingRewardMaster::Id},
        {1, "AggregationPrimaryKey", &EventRankingRewardMaster::AggregationPrimaryKey, "EventAggregationBaseMaster"},
        {2, "LowestRanking", &EventRankingRewardMaster::LowestRanking},
        {3, "HighestRanking", &EventRankingRewardMaster::HighestRanking},
        {4, "Category", &EventRankingRewardMaster::Category},
        {5, "RewardId", &EventRankingRewardMaster::RewardId},
        {6, "Amount", &EventRankingRewardMaster::Amount},
    };
    return table;
}

const EventAggregationBaseMaster* EventRankingRewardMaster::Aggregation() const
{
    return Follow<EventAggregationBaseMaster>(AggregationPrimaryKey);
}

const IEventAggregationTermMaster& EventAggregationBaseMaster::TermMaster() const
{
    if (!CachedTermMaster) {
        const EventAggregationTermMaster* own = EventAggregationTermMaster::GetOrDefault(Id);
        CachedTermMaster = own ? IEventAggregationTermMaster::Of(own) : IEventAggregationTermMaster::Of(Event());
    }
    return *CachedTermMaster;
}

std::string EventAggregationBaseMaster::GetName() const
{
    if (AggregationType != EventAggregationType::Highscore || Event()->Type != EventType::Medley)
        return PointTypeName;
    const EventMedleySetlistMaster* setlist = EventMedleySetlistMaster::GetOrDefault(Id);
    return setlist ? setlist->Name + PointTypeName : PointTypeName;
}

std::string EventAggregationBaseMaster::GetPointTypeIconPath() const
{
    return "ondemand/event/point_type_icon/" + PointTypeIconName + ".png";
}

const EventMaster* EventAggregationBaseMaster::GetStockUseMaster() const
{
    return Event()->StockAmountPerUse >= 1 ? Event() : nullptr;
}

std::vector<Shared::Objects::Reward> EventPointRewardMaster::GetRewards(int aggregationId, int prevPoint,
                                                                        int currentPoint)
{
    std::vector<Shared::Objects::Reward> rewards;
    for (const EventPointRewardMaster* row : GetList()) {
        if (row->AggregationPrimaryKey == aggregationId && prevPoint < row->RequiredPoint
            && row->RequiredPoint <= currentPoint)
            rewards.push_back(row->ToReward());
    }
    return rewards;
}

std::vector<Shared::Objects::Reward> EventRankingRewardMaster::GetRewards(int aggregationId, int rank)
{
    std::vector<Shared::Objects::Reward> rewards;
    for (const EventRankingRewardMaster* row : GetList()) {
        if (row->AggregationPrimaryKey == aggregationId && row->LowestRanking <= rank && rank <= row->HighestRanking)
            rewards.push_back(row->ToReward());
    }
    return rewards;
}
