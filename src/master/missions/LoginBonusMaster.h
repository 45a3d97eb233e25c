#pragma once

#include "master/MasterBase.h"
#include "master/items/RewardMaster.h"

enum class LoginBonusType { Common, Campaign, Subscription, VipBronze, VipSilver, VipGold, VipPlatinum };
const EnumTable& DescribeEnum(LoginBonusType);

// A sheet of rewards, with one step for each day on which the player logs in.
struct LoginBonusMaster : MasterBase<int, LoginBonusMaster> {
    int Id = 0;
    LoginBonusType Type{};
    std::string Title;
    int Order = 0;
    bool Loop = false;
    Date StartDate;
    Date EndDate;
    int SubscriptionId = 0;
    std::string BackgroundImage;
    std::string ForegroundImage;
    std::vector<int> DatePositions; // x and y of the label that shows the term; empty: no label
    int LimitDays = 0;
    int ComebackDays = 0;

    int PrimaryKey() const { return Id; }
    static const RecordTable<LoginBonusMaster>& Describe();
};

// One day of a login bonus.
struct LoginBonusItemMaster : MasterBase<std::tuple<int, int>, LoginBonusItemMaster> {
    int LoginBonusPrimaryKey = 0;
    int Sequence = 0;
    std::vector<int> RewardsPrimaryKey;
    std::vector<int> Positions; // x and y of the stamp that marks the day

    const LoginBonusMaster* LoginBonus() const;
    std::vector<const RewardMaster*> Rewards() const;

    std::tuple<int, int> PrimaryKey() const { return {LoginBonusPrimaryKey, Sequence}; }
    static const RecordTable<LoginBonusItemMaster>& Describe();
};
