#pragma once

#include "master/MasterBase.h"
#include "shared/ClientTypes.h"

enum class EventAggregationType;
struct EventAggregationBaseMaster;
struct EventEpisodeMaster;

enum class EventType { None, Bingo, Medley, Poker, Raid, Slot };
const EnumTable& DescribeEnum(EventType);

// An event. Players can play it until ReceptionCloseDate. Then the points are counted, and then the results are shown.
struct EventMaster : MasterBase<int, EventMaster> {
    int Id = 0;
    std::string Name;
    EventType Type{};
    Date StartDate;
    Date ReceptionCloseDate;
    Date RankFixStartDate;
    Date ResultAnnouncementDate;
    Date EndDate;
    int StockId = 0; // the event's own item, such as tickets or poker chips; every event has one
    int EntryBonusStockAmount = 0;
    int StockAmountPerUse = 0; // how many items of StockId one live or one spin of the slot machine costs; 0: none
    std::vector<int> EpisodeCharacters;
    Date StoryUnlockDate;
    bool ShowExchangeButton = false;
    int ExchangeShopId = 0;
    bool IsR2XFesStory = false;
    std::string TopPrefabPath;
    bool ShowMissionButton = false;
    std::string BGMPath;

    // GetCurrent() returns the event that is within its term now, and GetWithinAggregation() the event that accepts
    // points now. When several events fit, the last one in the table is returned. When no event fits, the result is
    // null.
    static const EventMaster* GetCurrent();
    static const EventMaster* GetWithinAggregation();
    // The events whose story is open to all players, because the StoryUnlockDate has passed.
    static std::vector<const EventMaster*> GetStoryUnlocks();

    // The three phases of the event: players collect points, the points are counted, the results are shown. Each phase
    // begins exactly when the previous one ends.
    bool IsOpeningTerm() const;
    bool IsCountingTerm() const;
    bool IsResultTerm() const;
    // The number of the last day in the daily ranking, counted from 1. It is the number of full 24-hour periods between
    // StartDate and ReceptionCloseDate, plus one.
    int GetLastRankingDay() const;
    // The first and the last second of a day in the daily ranking. The last day ends when the event closes.
    std::pair<Date, Date> GetDailyRankingDateTime(int dayNumber) const;

    // The event's first aggregation of this type, or null.
    const EventAggregationBaseMaster* GetAggregation(EventAggregationType type) const;
    std::vector<const EventEpisodeMaster*> GetEpisodes() const;
    bool HasEpisode() const { return !GetEpisodes().empty(); }
    // Whether the player has enough of the event's item for one play.
    bool HasResource() const;

    std::string GetEndDateInfo() const;
    std::string GetBackgroundPath() const;
    // The path of the pictures that explain the event. Its placeholder stands for the index of a picture: fill it in
    // with Format().
    std::string GetTipsPath() const;

    // Only the client has these functions.
    TextureTask GetTitleLogoAsync() const;
    TextureTask GetBannerAsync() const;
    Task<void> LoadTopSceneAsync() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<EventMaster>& Describe();
};

namespace EventMasterExtensions {

// Whether the event accepts points now, including the instant at which it closes. Always true when `master` is null.
bool IsPointAggregateTerm(const EventMaster* master);

} // namespace EventMasterExtensions
