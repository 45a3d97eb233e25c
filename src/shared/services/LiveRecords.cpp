#include "shared/services/LiveRecords.h"

#include "core/RecordTable.h"

namespace Shared::Services {

const RecordTable<DJBoothLiveData>& DJBoothLiveData::Describe()
{
    static const RecordTable<DJBoothLiveData> table{
        "DJBoothLiveData",
        {0, "UserIdx", &DJBoothLiveData::UserIdx},
        {1, "Title", &DJBoothLiveData::Title},
        {2, "Score", &DJBoothLiveData::Score},
        {3, "MaxCombo", &DJBoothLiveData::MaxCombo},
        {4, "TechnicalScore", &DJBoothLiveData::TechnicalScore},
    };
    return table;
}

const RecordTable<LiveStartRequest>& LiveStartRequest::Describe()
{
    static const RecordTable<LiveStartRequest> table{
        "LiveStartRequest",
        {0, "ChartIds", &LiveStartRequest::ChartIds},
        {1, "VoltageUseCount", &LiveStartRequest::VoltageUseCount},
        {2, "DeckId", &LiveStartRequest::DeckId},
        {3, "BoostUseCount", &LiveStartRequest::BoostUseCount},
        {4, "EventAggregationId", &LiveStartRequest::EventAggregationId},
        {5, "DJBoothData", &LiveStartRequest::DJBoothData},
        {6, "AssistStatus", &LiveStartRequest::AssistStatus},
    };
    return table;
}

const RecordTable<LiveStartResponse>& LiveStartResponse::Describe()
{
    static const RecordTable<LiveStartResponse> table{
        "LiveStartResponse",
        {0, "PlayIdx", &LiveStartResponse::PlayIdx},
        {1, "Voltage", &LiveStartResponse::Voltage},
        {2, "AffectedStocks", &LiveStartResponse::AffectedStocks},
    };
    return table;
}

const RecordTable<TowerStartRequest>& TowerStartRequest::Describe()
{
    static const RecordTable<TowerStartRequest> table{
        "TowerStartRequest",
        {0, "TowerId", &TowerStartRequest::TowerId},
        {1, "Order", &TowerStartRequest::Order},
        {2, "ChartId", &TowerStartRequest::ChartId},
        {3, "CardIds", &TowerStartRequest::CardIds},
        {4, "ClubItemIds", &TowerStartRequest::ClubItemIds},
        {5, "AssistStatus", &TowerStartRequest::AssistStatus},
    };
    return table;
}

const RecordTable<ScoreData>& ScoreData::Describe()
{
    static const RecordTable<ScoreData> table{
        "ScoreData",
        {0, "Hp", &ScoreData::Hp},
        {1, "Score", &ScoreData::Score},
        {2, "MaxCombo", &ScoreData::MaxCombo},
        {3, "JustPerfectCount", &ScoreData::JustPerfectCount},
        {4, "PerfectCount", &ScoreData::PerfectCount},
        {5, "GreatCount", &ScoreData::GreatCount},
        {6, "GoodCount", &ScoreData::GoodCount},
        {7, "BadCount", &ScoreData::BadCount},
        {8, "MissCount", &ScoreData::MissCount},
    };
    return table;
}

const RecordTable<LiveFinishRequest>& LiveFinishRequest::Describe()
{
    static const RecordTable<LiveFinishRequest> table{
        "LiveFinishRequest",
        {0, "PlayIdx", &LiveFinishRequest::PlayIdx},
        {1, "ScoreData", &LiveFinishRequest::ScoreData},
        {2, "IsConnecting", &LiveFinishRequest::IsConnecting},
        {3, "Logs", &LiveFinishRequest::Logs},
        {4, "IsSharedSetList", &LiveFinishRequest::IsSharedSetList},
    };
    return table;
}

const EnumTable& DescribeEnum(LiveDropRewardPlayType)
{
    using enum LiveDropRewardPlayType;
    static const EnumTable table{
        {Solo, "Solo"},
        {Multi, "Multi"},
        {Event, "Event"},
    };
    return table;
}

const RecordTable<LiveReward>& LiveReward::Describe()
{
    static const RecordTable<LiveReward> table{
        "LiveReward",
        BaseRecord<Objects::Reward>(),
        {3, "RewardPlayType", &LiveReward::RewardPlayType},
    };
    return table;
}

const RecordTable<LiveFriendStatus>& LiveFriendStatus::Describe()
{
    static const RecordTable<LiveFriendStatus> table{
        "LiveFriendStatus",
        {0, "Status", &LiveFriendStatus::Status},
        {1, "Available", &LiveFriendStatus::Available},
    };
    return table;
}

const RecordTable<LiveResult>& LiveResult::Describe()
{
    static const RecordTable<LiveResult> table{
        "LiveResult",
        {0, "Rewards", &LiveResult::Rewards},
        {2, "BoostMultiplier", &LiveResult::BoostMultiplier},
        {3, "ModifiedUserLevel", &LiveResult::ModifiedUserLevel},
        {4, "Cards", &LiveResult::Cards},
        {5, "ModifiedUnits", &LiveResult::ModifiedUnits},
        {6, "ClearInfo", &LiveResult::ClearInfo},
        {7, "Voltage", &LiveResult::Voltage},
        {8, "HighScoreRating", &LiveResult::HighScoreRating},
        {9, "EventData", &LiveResult::EventData},
        {10, "FriendStatuses", &LiveResult::FriendStatuses},
        {11, "EventAggregationId", &LiveResult::EventAggregationId},
        {12, "UserExp", &LiveResult::UserExp},
        {13, "CardAffectionExp", &LiveResult::CardAffectionExp},
        {14, "UnitExp", &LiveResult::UnitExp},
        {15, "ClearCounts", &LiveResult::ClearCounts},
        {16, "Inventory", &LiveResult::Inventory},
    };
    return table;
}

Logic::EvaluationCounts ScoreData::GetEvaluationCounts() const
{
    return {JustPerfectCount, PerfectCount, GreatCount, GoodCount, BadCount, MissCount};
}

} // namespace Shared::Services
