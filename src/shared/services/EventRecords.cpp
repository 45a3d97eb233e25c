#include "shared/services/EventRecords.h"

#include "core/RecordTable.h"

namespace Shared::Objects {

const RecordTable<EventPointDetail>& EventPointDetail::Describe()
{
    static const RecordTable<EventPointDetail> table{
        "EventPointDetail",
        {0, "Name", &EventPointDetail::Name},
        {1, "Point", &EventPointDetail::Point},
        {2, "Rank", &EventPointDetail::Rank},
    };
    return table;
}

const RecordTable<EventResponse>& EventResponse::Describe()
{
    static const RecordTable<EventResponse> table{
        "EventResponse",
        {0, "EventId", &EventResponse::EventId},
        {1, "EventData", &EventResponse::EventData},
        {2, "ParameterBonusPoint", &EventResponse::ParameterBonusPoint},
        {3, "LastRewardRequiredPoints", &EventResponse::LastRewardRequiredPoints},
        {4, "PointDetails", &EventResponse::PointDetails},
    };
    return table;
}

} // namespace Shared::Objects

namespace Shared::Services {

const RecordTable<EventInfo>& EventInfo::Describe()
{
    static const RecordTable<EventInfo> table{
        "EventInfo",
        {0, "EventData", &EventInfo::EventData},
        {1, "AffectedStocks", &EventInfo::AffectedStocks},
        {2, "LastRewardRequiredPoints", &EventInfo::LastRewardRequiredPoints},
        {3, "MissionRewardCount", &EventInfo::MissionRewardCount},
    };
    return table;
}

const RecordTable<EventRankingInfo>& EventRankingInfo::Describe()
{
    static const RecordTable<EventRankingInfo> table{
        "EventRankingInfo",
        {0, "AroundMeRankings", &EventRankingInfo::AroundMeRankings},
        {1, "TopRankings", &EventRankingInfo::TopRankings},
        {2, "Borders", &EventRankingInfo::Borders},
    };
    return table;
}

const RecordTable<SetlistRankingData>& SetlistRankingData::Describe()
{
    static const RecordTable<SetlistRankingData> table{
        "SetlistRankingData",
        {0, "EventPoint", &SetlistRankingData::EventPoint},
        {1, "Ranks", &SetlistRankingData::Ranks},
    };
    return table;
}

const RecordTable<EventPokerFoldResponse>& EventPokerFoldResponse::Describe()
{
    static const RecordTable<EventPokerFoldResponse> table{
        "EventPokerFoldResponse",
        {0, "DrawCards", &EventPokerFoldResponse::DrawCards},
        {1, "Voltage", &EventPokerFoldResponse::Voltage},
        {2, "Stocks", &EventPokerFoldResponse::Stocks},
    };
    return table;
}

const RecordTable<RaidActiveBossesResponse>& RaidActiveBossesResponse::Describe()
{
    static const RecordTable<RaidActiveBossesResponse> table{
        "RaidActiveBossesResponse",
        {0, "Bosses", &RaidActiveBossesResponse::Bosses},
        {1, "TotalDefeatCount", &RaidActiveBossesResponse::TotalDefeatCount},
        {2, "TodayAttackCounts", &RaidActiveBossesResponse::TodayAttackCounts},
    };
    return table;
}

const RecordTable<RaidBossHpBonusUser>& RaidBossHpBonusUser::Describe()
{
    static const RecordTable<RaidBossHpBonusUser> table{
        "RaidBossHpBonusUser",
        {0, "HpBonusId", &RaidBossHpBonusUser::HpBonusId},
        {1, "Profile", &RaidBossHpBonusUser::Profile},
        {2, "ReachingTime", &RaidBossHpBonusUser::ReachingTime},
    };
    return table;
}

const RecordTable<RaidRankingData>& RaidRankingData::Describe()
{
    static const RecordTable<RaidRankingData> table{
        "RaidRankingData",
        {0, "RankingInfo", &RaidRankingData::RankingInfo},
        {1, "HpBonusUsers", &RaidRankingData::HpBonusUsers},
    };
    return table;
}

const RecordTable<SlotResult>& SlotResult::Describe()
{
    static const RecordTable<SlotResult> table{
        "SlotResult",
        {0, "SlotRewardId", &SlotResult::SlotRewardId},
        {1, "Stocks", &SlotResult::Stocks},
        {2, "ChanceTimeCount", &SlotResult::ChanceTimeCount},
        {3, "SlotEffectId", &SlotResult::SlotEffectId},
    };
    return table;
}

} // namespace Shared::Services
