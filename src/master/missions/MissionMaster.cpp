#include "master/missions/MissionMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/system/GameDay.h"
#include "shared/extensions/DateTimeExtensions.h"
#include "shared/helpers/Collections.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/services/PurchaseRecords.h"

static const MasterRegistration<MissionGroupMaster> missionGroupRegistration;
static const MasterRegistration<MissionPanelMaster> missionPanelRegistration;
static const MasterRegistration<MissionDetailMaster> missionDetailRegistration;
static const MasterRegistration<AchievementMaster> achievementRegistration;

const EnumTable& DescribeEnum(AchievementNotifyType)
{
    using enum AchievementNotifyType;
    static const EnumTable table{
        {Default, "Default", "通常"},
        {PokerHand, "PokerHand", "POKER的牌組成立"},
        {BingoCard, "BingoCard", "Bingo Card"},
        {Slot, "Slot", "SLOT"},
    };
    return table;
}

const RecordTable<MissionGroupMaster>& MissionGroupMaster::Describe()
{
    static const RecordTable<MissionGroupMaster> table{
        "MissionGroupMaster",
        {0, "Id", &MissionGroupMaster::Id},
        {1, "Category", &MissionGroupMaster::Category},
        {2, "Name", &MissionGroupMaster::Name},
        {3, "StartDate", &MissionGroupMaster::StartDate},
        {4, "EndDate", &MissionGroupMaster::EndDate},
        {5, "ResetType", &MissionGroupMaster::ResetType},
        {6, "ResetValue", &MissionGroupMaster::ResetValue},
        {7, "SubscriptionId", &MissionGroupMaster::SubscriptionId},
    };
    return table;
}

const RecordTable<MissionPanelMaster>& MissionPanelMaster::Describe()
{
    static const RecordTable<MissionPanelMaster> table{
        "MissionPanelMaster",
        {0, "Id", &MissionPanelMaster::Id},
        {1, "GroupPrimaryKey", &MissionPanelMaster::GroupPrimaryKey, "MissionGroupMaster"},
        {2, "BannerGroup", &MissionPanelMaster::BannerGroup},
        {3, "Step", &MissionPanelMaster::Step},
        {4, "Name", &MissionPanelMaster::Name},
        {5, "AllCompleteRewardsPrimaryKey", &MissionPanelMaster::AllCompleteRewardsPrimaryKey, "RewardMaster"},
    };
    return table;
}

const MissionGroupMaster* MissionPanelMaster::Group() const
{
    return Follow<MissionGroupMaster>(GroupPrimaryKey);
}

std::vector<const RewardMaster*> MissionPanelMaster::AllCompleteRewards() const
{
    return Follow<RewardMaster>(AllCompleteRewardsPrimaryKey);
}

const RecordTable<MissionDetailMaster>& MissionDetailMaster::Describe()
{
    static const RecordTable<MissionDetailMaster> table{
        "MissionDetailMaster",
        {0, "Id", &MissionDetailMaster::Id},
        {1, "PanelPrimaryKey", &MissionDetailMaster::PanelPrimaryKey, "MissionPanelMaster"},
        {2, "Sequence", &MissionDetailMaster::Sequence},
        {3, "Title", &MissionDetailMaster::Title},
        {4, "Description", &MissionDetailMaster::Description},
        {5, "ConditionId", &MissionDetailMaster::ConditionId},
        {6, "ConditionValues", &MissionDetailMaster::ConditionValues},
        {7, "RewardsPrimaryKey", &MissionDetailMaster::RewardsPrimaryKey, "RewardMaster"},
        {8, "CommandMasterPrimaryKey", &MissionDetailMaster::CommandMasterPrimaryKey, "CommandMaster"},
        {9, "HomePriority", &MissionDetailMaster::HomePriority},
        {10, "NotifyType", &MissionDetailMaster::NotifyType},
    };
    return table;
}

const MissionPanelMaster* MissionDetailMaster::Panel() const
{
    return Follow<MissionPanelMaster>(PanelPrimaryKey);
}

std::vector<const RewardMaster*> MissionDetailMaster::Rewards() const
{
    return Follow<::RewardMaster>(RewardsPrimaryKey);
}

const CommandMaster* MissionDetailMaster::CommandMaster() const
{
    return Follow<::CommandMaster>(CommandMasterPrimaryKey);
}

const RecordTable<AchievementMaster>& AchievementMaster::Describe()
{
    static const RecordTable<AchievementMaster> table{
        "AchievementMaster",
        {0, "Id", &AchievementMaster::Id},
        {1, "GroupId", &AchievementMaster::GroupId},
        {2, "Sequence", &AchievementMaster::Sequence},
        {3, "Title", &AchievementMaster::Title},
        {4, "Description", &AchievementMaster::Description},
        {5, "ConditionId", &AchievementMaster::ConditionId},
        {6, "ConditionValues", &AchievementMaster::ConditionValues},
        {7, "RewardsPrimaryKey", &AchievementMaster::RewardsPrimaryKey, "RewardMaster"},
        {8, "CommandMasterPrimaryKey", &AchievementMaster::CommandMasterPrimaryKey, "CommandMaster"},
        {9, "EventType", &AchievementMaster::EventType},
        {10, "IsHidden", &AchievementMaster::IsHidden},
        {11, "NotifyType", &AchievementMaster::NotifyType},
    };
    return table;
}

std::vector<const RewardMaster*> AchievementMaster::Rewards() const
{
    return Follow<::RewardMaster>(RewardsPrimaryKey);
}

const CommandMaster* AchievementMaster::CommandMaster() const
{
    return Follow<::CommandMaster>(CommandMasterPrimaryKey);
}

std::pair<Date, Date> MissionGroupMaster::GetMissionOpenPeriod() const
{
    Date start = StartOfGameDay(DateTimeHelper::Now());
    Date next;
    switch (ResetType) {
    case DateSelectCategory::Daily:
        next = start.AddDays(1);
        break;
    case DateSelectCategory::Weekly:
        start = Shared::Extensions::DateTimeExtensions::StartOfWeek(start, DayOfWeek::Monday) + start.TimeOfDay();
        next = start.AddDays(7);
        break;
    default:
        return {StartDate, EndDate};
    }
    return {std::max(start, StartDate), std::min(next.AddSeconds(-1), EndDate)};
}

bool MissionGroupMaster::IsSubscriptionValid(
    const OrderedMap<int, Shared::Services::SubscriptionResponse>& subscriptions) const
{
    if (SubscriptionId == 0)
        return true;
    const std::optional<Date> expireAt = Orvel::Extensions::GetOrDefault(subscriptions, SubscriptionId).ExpireAt;
    return expireAt && *expireAt > DateTimeHelper::Now();
}

std::string MissionDetailMaster::NotifyGroupName() const
{
    return Panel()->Group()->Name;
}

std::string AchievementMaster::NotifyGroupName() const
{
    return GetText(CommonTextType::Achievement);
}
