#include "master/missions/LoginBonusMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<LoginBonusMaster> loginBonusRegistration;
static const MasterRegistration<LoginBonusItemMaster> loginBonusItemRegistration;

const EnumTable& DescribeEnum(LoginBonusType)
{
    using enum LoginBonusType;
    static const EnumTable table{
        {Common, "Common"},       {Campaign, "Campaign"}, {Subscription, "Subscription"}, {VipBronze, "VipBronze"},
        {VipSilver, "VipSilver"}, {VipGold, "VipGold"},   {VipPlatinum, "VipPlatinum"},
    };
    return table;
}

const RecordTable<LoginBonusMaster>& LoginBonusMaster::Describe()
{
    static const RecordTable<LoginBonusMaster> table{
        "LoginBonusMaster",
        {0, "Id", &LoginBonusMaster::Id},
        {1, "Type", &LoginBonusMaster::Type},
        {2, "Title", &LoginBonusMaster::Title},
        {3, "Order", &LoginBonusMaster::Order},
        {4, "Loop", &LoginBonusMaster::Loop},
        {5, "StartDate", &LoginBonusMaster::StartDate},
        {6, "EndDate", &LoginBonusMaster::EndDate},
        {7, "SubscriptionId", &LoginBonusMaster::SubscriptionId},
        {8, "BackgroundImage", &LoginBonusMaster::BackgroundImage},
        {9, "ForegroundImage", &LoginBonusMaster::ForegroundImage},
        {10, "DatePositions", &LoginBonusMaster::DatePositions},
        {11, "LimitDays", &LoginBonusMaster::LimitDays},
        {12, "ComebackDays", &LoginBonusMaster::ComebackDays},
    };
    return table;
}

const RecordTable<LoginBonusItemMaster>& LoginBonusItemMaster::Describe()
{
    static const RecordTable<LoginBonusItemMaster> table{
        "LoginBonusItemMaster",
        {0, "LoginBonusPrimaryKey", &LoginBonusItemMaster::LoginBonusPrimaryKey, "LoginBonusMaster"},
        {1, "Sequence", &LoginBonusItemMaster::Sequence},
        {2, "RewardsPrimaryKey", &LoginBonusItemMaster::RewardsPrimaryKey, "RewardMaster"},
        {3, "Positions", &LoginBonusItemMaster::Positions},
    };
    return table;
}

const LoginBonusMaster* LoginBonusItemMaster::LoginBonus() const
{
    return Follow<LoginBonusMaster>(LoginBonusPrimaryKey);
}

std::vector<const RewardMaster*> LoginBonusItemMaster::Rewards() const
{
    return Follow<RewardMaster>(RewardsPrimaryKey);
}
