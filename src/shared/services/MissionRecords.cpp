#include "shared/services/MissionRecords.h"

#include "core/RecordTable.h"

namespace Shared::Services {

const RecordTable<MissionStatus>& MissionStatus::Describe()
{
    static const RecordTable<MissionStatus> table{
        "MissionStatus",
        {0, "Step", &MissionStatus::Step},
        {1, "ClearCount", &MissionStatus::ClearCount},
        {2, "RewardBadge", &MissionStatus::RewardBadge},
        {3, "ClearedStep", &MissionStatus::ClearedStep},
    };
    return table;
}

const RecordTable<MissionStatusResponse>& MissionStatusResponse::Describe()
{
    static const RecordTable<MissionStatusResponse> table{
        "MissionStatusResponse",
        {0, "MissionStatuses", &MissionStatusResponse::MissionStatuses},
    };
    return table;
}

const RecordTable<MissionPanel>& MissionPanel::Describe()
{
    static const RecordTable<MissionPanel> table{
        "MissionPanel",
        {0, "State", &MissionPanel::State},
        {1, "Values", &MissionPanel::Values},
        {2, "RewardedIds", &MissionPanel::RewardedIds},
    };
    return table;
}

const RecordTable<MissionGroup>& MissionGroup::Describe()
{
    static const RecordTable<MissionGroup> table{
        "MissionGroup",
        {0, "State", &MissionGroup::State},
        {1, "Panels", &MissionGroup::Panels},
        {2, "Step", &MissionGroup::Step},
    };
    return table;
}

const RecordTable<MissionReceiveResponse>& MissionReceiveResponse::Describe()
{
    static const RecordTable<MissionReceiveResponse> table{
        "MissionReceiveResponse",
        {0, "Groups", &MissionReceiveResponse::Groups},
        {1, "Inventory", &MissionReceiveResponse::Inventory},
        {2, "SubscriptionStatuses", &MissionReceiveResponse::SubscriptionStatuses},
        {3, "ChallengeMusicId", &MissionReceiveResponse::ChallengeMusicId},
    };
    return table;
}

const RecordTable<AchievementReceiveResponse>& AchievementReceiveResponse::Describe()
{
    static const RecordTable<AchievementReceiveResponse> table{
        "AchievementReceiveResponse",
        {0, "Values", &AchievementReceiveResponse::Values},
        {1, "RewardedIds", &AchievementReceiveResponse::RewardedIds},
        {2, "Inventory", &AchievementReceiveResponse::Inventory},
    };
    return table;
}

const RecordTable<HomeMissionData>& HomeMissionData::Describe()
{
    static const RecordTable<HomeMissionData> table{
        "HomeMissionData",
        {0, "MissionId", &HomeMissionData::MissionId},
        {1, "CurrentValue", &HomeMissionData::CurrentValue},
        {2, "SubscriptionStatuses", &HomeMissionData::SubscriptionStatuses},
        {3, "ChallengeMusicId", &HomeMissionData::ChallengeMusicId},
    };
    return table;
}

} // namespace Shared::Services
