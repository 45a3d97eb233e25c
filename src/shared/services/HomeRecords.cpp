#include "shared/services/HomeRecords.h"

#include "core/RecordTable.h"

namespace Shared::Services {

const EnumTable& DescribeEnum(HomeNotificationType)
{
    using enum HomeNotificationType;
    static const EnumTable table{
        {Present, "Present"},     {Like, "Like"},   {Mission, "Mission"},     {FriendRequest, "FriendRequest"},
        {GuestBook, "GuestBook"}, {Info, "Info"},   {FreeGacha, "FreeGacha"}, {FreeVoltage, "FreeVoltage"},
        {Event, "Event"},         {Quest, "Quest"},
    };
    return table;
}

} // namespace Shared::Services

namespace Shared::Objects {

const RecordTable<HomeBanner>& HomeBanner::Describe()
{
    static const RecordTable<HomeBanner> table{
        "HomeBanner",
        {0, "BannerUrl", &HomeBanner::BannerUrl},
        {1, "CustomHref", &HomeBanner::CustomHref},
        {2, "RibbonUrl", &HomeBanner::RibbonUrl},
        {3, "Id", &HomeBanner::Id},
    };
    return table;
}

const RecordTable<LoginBonus>& LoginBonus::Describe()
{
    static const RecordTable<LoginBonus> table{
        "LoginBonus",
        {0, "TodaySequence", &LoginBonus::TodaySequence},
        {1, "BeforeSequence", &LoginBonus::BeforeSequence},
    };
    return table;
}

} // namespace Shared::Objects

namespace Shared::Services {

const RecordTable<HomeDailyBoxData>& HomeDailyBoxData::Describe()
{
    static const RecordTable<HomeDailyBoxData> table{
        "HomeDailyBoxData",
        {0, "Name", &HomeDailyBoxData::Name},
        {1, "ExpireAt", &HomeDailyBoxData::ExpireAt},
    };
    return table;
}

const RecordTable<HomeDataResponse>& HomeDataResponse::Describe()
{
    static const RecordTable<HomeDataResponse> table{
        "HomeDataResponse",
        {0, "Notifications", &HomeDataResponse::Notifications},
        {1, "HomeBanners", &HomeDataResponse::HomeBanners},
        {2, "LoginBonuses", &HomeDataResponse::LoginBonuses},
        {3, "MusicPresents", &HomeDataResponse::MusicPresents},
        {4, "MileageRank", &HomeDataResponse::MileageRank},
        {5, "GachaOverrideEndDate", &HomeDataResponse::GachaOverrideEndDate},
        {6, "ForceShowInformation", &HomeDataResponse::ForceShowInformation},
        {7, "DisplayMission", &HomeDataResponse::DisplayMission},
        {8, "Inventory", &HomeDataResponse::Inventory},
        {9, "DailyBoxes", &HomeDataResponse::DailyBoxes},
        {10, "PurchaseIds", &HomeDataResponse::PurchaseIds},
        {11, "DeliveryPresents", &HomeDataResponse::DeliveryPresents},
    };
    return table;
}

} // namespace Shared::Services
