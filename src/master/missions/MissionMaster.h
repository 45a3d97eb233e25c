#pragma once

#include "master/MasterBase.h"
#include "master/events/EventMaster.h"
#include "master/items/RewardMaster.h"
#include "master/system/CommandMaster.h"
#include "shared/ClientTypes.h"
#include "shared/objects/MissionTypes.h"

namespace Shared::Services {
struct SubscriptionResponse;
}

// When the notice about a completed goal appears: as soon as possible, or only after the result of a poker hand, a
// bingo card or the slot machine was shown.
enum class AchievementNotifyType { Default, PokerHand, BingoCard, Slot };
const EnumTable& DescribeEnum(AchievementNotifyType);

struct MissionGroupMaster : MasterBase<int, MissionGroupMaster> {
    int Id = 0;
    MissionCategory Category{};
    std::string Name;
    Date StartDate;
    Date EndDate;
    DateSelectCategory ResetType{};
    int ResetValue = 0;
    int SubscriptionId = 0; // the subscription that is needed to take part; 0: none

    // The first and the last second in which the player can complete the present missions. For daily and weekly groups,
    // this is the present game day or week, without the part outside the group's term. For all other groups, it is the
    // group's term.
    std::pair<Date, Date> GetMissionOpenPeriod() const;
    // Whether the player may take part. `subscriptions` has the player's subscriptions by id.
    bool IsSubscriptionValid(const OrderedMap<int, Shared::Services::SubscriptionResponse>& subscriptions) const;

    // Only the client has this function.
    TextureTask GetBannerImageAsync(int bannerGroup) const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<MissionGroupMaster>& Describe();
};

// A panel of missions. The panels of a group are unlocked one after another, in the order of Step. Panels with the same
// BannerGroup share a banner.
struct MissionPanelMaster : MasterBase<int, MissionPanelMaster> {
    int Id = 0;
    int GroupPrimaryKey = 0;
    int BannerGroup = 0;
    int Step = 0;
    std::string Name;
    std::vector<int> AllCompleteRewardsPrimaryKey;

    const MissionGroupMaster* Group() const;
    std::vector<const RewardMaster*> AllCompleteRewards() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<MissionPanelMaster>& Describe();
};

// A mission: a goal on a panel, with its rewards.
struct MissionDetailMaster : MasterBase<int, MissionDetailMaster> {
    static constexpr int ChallengeMusicConditionId = 1050001;

    int Id = 0;
    int PanelPrimaryKey = 0;
    int Sequence = 0;
    std::string Title;
    std::string Description;
    int ConditionId = 0;
    // the first is the value to reach; some conditions need a second, such as a song id
    std::vector<int> ConditionValues;
    std::vector<int> RewardsPrimaryKey;
    int CommandMasterPrimaryKey = 0;
    int HomePriority = 0;
    AchievementNotifyType NotifyType{};

    const MissionPanelMaster* Panel() const;
    std::vector<const ::RewardMaster*> Rewards() const;
    const ::CommandMaster* CommandMaster() const;

    int ConditionValue() const { return ConditionValues.at(0); }
    const ::RewardMaster* RewardMaster() const { return Rewards().at(0); }
    bool IsChallengeMusicMission() const { return ConditionId == ChallengeMusicConditionId; }
    std::string NotifyGroupName() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<MissionDetailMaster>& Describe();
};

// An achievement: a goal for the long run, which has no end date.
struct AchievementMaster : MasterBase<int, AchievementMaster> {
    int Id = 0;
    int GroupId = 0;
    int Sequence = 0;
    std::string Title;
    std::string Description;
    int ConditionId = 0;
    // the first is the value to reach; some conditions need a second, such as a song id
    std::vector<int> ConditionValues;
    std::vector<int> RewardsPrimaryKey;
    int CommandMasterPrimaryKey = 0;
    ::EventType EventType{};
    bool IsHidden = false;
    AchievementNotifyType NotifyType{};

    std::vector<const ::RewardMaster*> Rewards() const;
    const ::CommandMaster* CommandMaster() const;

    int ConditionValue() const { return ConditionValues.at(0); }
    const ::RewardMaster* RewardMaster() const { return Rewards().at(0); }
    bool IsChallengeMusicMission() const { return false; }
    std::string NotifyGroupName() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<AchievementMaster>& Describe();
};
