#include "master/events/EventMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<EventMaster> eventRegistration;

const EnumTable& DescribeEnum(EventType)
{
    using enum EventType;
    static const EnumTable table{
        {None, "None", "無"},      {Bingo, "Bingo", "Bingo"}, {Medley, "Medley", "組曲"},
        {Poker, "Poker", "POKER"}, {Raid, "Raid", "Raid"},    {Slot, "Slot", "SLOT"},
    };
    return table;
}

const RecordTable<EventMaster>& EventMaster::Describe()
{
    static const RecordTable<EventMaster> table{
        "EventMaster",
        {0, "Id", &EventMaster::Id},
        {1, "Name", &EventMaster::Name},
        {2, "Type", &EventMaster::Type},
        {3, "StartDate", &EventMaster::StartDate},
        {4, "ReceptionCloseDate", &EventMaster::ReceptionCloseDate},
        {5, "RankFixStartDate", &EventMaster::RankFixStartDate},
        {6, "ResultAnnouncementDate", &EventMaster::ResultAnnouncementDate},
        {7, "EndDate", &EventMaster::EndDate},
        {8, "StockId", &EventMaster::StockId},
        {9, "EntryBonusStockAmount", &EventMaster::EntryBonusStockAmount},
        {10, "StockAmountPerUse", &EventMaster::StockAmountPerUse},
        {11, "EpisodeCharacters", &EventMaster::EpisodeCharacters},
        {12, "StoryUnlockDate", &EventMaster::StoryUnlockDate},
        {13, "ShowExchangeButton", &EventMaster::ShowExchangeButton},
        {14, "ExchangeShopId", &EventMaster::ExchangeShopId},
        {15, "IsR2XFesStory", &EventMaster::IsR2XFesStory},
        {16, "TopPrefabPath", &EventMaster::TopPrefabPath},
        {17, "ShowMissionButton", &EventMaster::ShowMissionButton},
        {18, "BGMPath", &EventMaster::BGMPath},
    };
    return table;
}
