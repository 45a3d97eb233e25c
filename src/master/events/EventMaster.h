#pragma once

#include "master/MasterBase.h"
#include "shared/ClientTypes.h"

enum class EventAggregationType;
struct EventAggregationBaseMaster;
struct EventEpisodeMaster;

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
    int StockId = 0; // what its plays cost or bring; every event has one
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

    // The last that is in term, and the last that accepts points; or null.
    static const EventMaster* GetCurrent();
    static const EventMaster* GetWithinAggregation();
    // Those whose story is open to all by now.
    static std::vector<const EventMaster*> GetStoryUnlocks();

    // Its three phases. Each begins at the instant at which the former ends.
    bool IsOpeningTerm() const;
    bool IsCountingTerm() const;
    bool IsResultTerm() const;
    // Of the daily ranking, whose days are counted from 1: one more than there are whole 24 hours until the close.
    int GetLastRankingDay() const;
    // The first and the last second of a day. The last one runs to the close.
    std::pair<Date, Date> GetDailyRankingDateTime(int dayNumber) const;

    // The first of that type, or null.
    const EventAggregationBaseMaster* GetAggregation(EventAggregationType type) const;
    std::vector<const EventEpisodeMaster*> GetEpisodes() const;
    bool HasEpisode() const { return !GetEpisodes().empty(); }
    // Whether the player can pay for one play.
    bool HasResource() const;

    std::string GetEndDateInfo() const;
    std::string GetBackgroundPath() const;
    // To be formatted with the number of a page.
    std::string GetTipsPath() const;

    // Client only.
    TextureTask GetTitleLogoAsync() const;
    TextureTask GetBannerAsync() const;
    Task<void> LoadTopSceneAsync() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<EventMaster>& Describe();
};

namespace EventMasterExtensions {

// Whether points are accepted now, the instant of the close included. Without an event nothing closes.
bool IsPointAggregateTerm(const EventMaster* master);

} // namespace EventMasterExtensions
