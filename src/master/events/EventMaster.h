#pragma once

#include "master/MasterBase.h"

enum class EventType { None, Bingo, Medley, Poker, Raid, Slot };
const EnumTable& DescribeEnum(EventType);

// An event: played until the reception closes, then counted, then its results are shown.
struct EventMaster : MasterBase<int, EventMaster> {
    int Id = 0;
    std::string Name;
    EventType Type{};
    Date StartDate;
    Date ReceptionCloseDate;
    Date RankFixStartDate;
    Date ResultAnnouncementDate;
    Date EndDate;
    int StockId = 0; // what its plays cost
    int EntryBonusStockAmount = 0;
    int StockAmountPerUse = 0; // 0: they cost nothing
    std::vector<int> EpisodeCharacters;
    Date StoryUnlockDate;
    bool ShowExchangeButton = false;
    int ExchangeShopId = 0;
    bool IsR2XFesStory = false;
    std::string TopPrefabPath;
    bool ShowMissionButton = false;
    std::string BGMPath;

    int PrimaryKey() const { return Id; }
    static const RecordTable<EventMaster>& Describe();
};
