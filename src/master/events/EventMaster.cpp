#include "master/events/EventMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/episodes/ChapterMasters.h"
#include "master/events/EventAggregationMaster.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTexts.h"
#include "shared/helpers/DateTimeHelper.h"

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
        {8, "StockId", &EventMaster::StockId, "StockMaster"},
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

const EventMaster* EventMaster::GetCurrent()
{
    return LastOrDefault([](const EventMaster* event) { return event->IsValidTerm(); });
}

const EventMaster* EventMaster::GetWithinAggregation()
{
    return LastOrDefault([](const EventMaster* event) { return EventMasterExtensions::IsPointAggregateTerm(event); });
}

std::vector<const EventMaster*> EventMaster::GetStoryUnlocks()
{
    const Date now = DateTimeHelper::Now();
    return Where([now](const EventMaster* event) { return now > event->StoryUnlockDate; });
}

static bool IsNowFromUntilBefore(Date start, Date end)
{
    const Date now = DateTimeHelper::Now();
    return start <= now && now < end;
}

bool EventMaster::IsOpeningTerm() const
{
    return IsNowFromUntilBefore(StartDate, ReceptionCloseDate);
}

bool EventMaster::IsCountingTerm() const
{
    return IsNowFromUntilBefore(ReceptionCloseDate, ResultAnnouncementDate);
}

bool EventMaster::IsResultTerm() const
{
    return ITermMasterExtensions::IsValidTerm(ResultAnnouncementDate, EndDate);
}

int EventMaster::GetLastRankingDay() const
{
    return (ReceptionCloseDate - StartDate).Days() + 1;
}

std::pair<Date, Date> EventMaster::GetDailyRankingDateTime(int dayNumber) const
{
    const int day = std::max(dayNumber, 1);
    const Date midnight = StartDate.StartOfDay().AddDays(day - 1);
    return {day == 1 ? StartDate : midnight,
            day < GetLastRankingDay() ? midnight.AddDays(1).AddSeconds(-1) : ReceptionCloseDate};
}

const EventAggregationBaseMaster* EventMaster::GetAggregation(EventAggregationType type) const
{
    return EventAggregationBaseMaster::FirstOrDefault([&](const EventAggregationBaseMaster* aggregation) {
        return aggregation->EventPrimaryKey == Id && aggregation->AggregationType == type;
    });
}

std::vector<const EventEpisodeMaster*> EventMaster::GetEpisodes() const
{
    return EventEpisodeMaster::Where(
        [this](const EventEpisodeMaster* chapter) { return chapter->EventPrimaryKey == Id; });
}

bool EventMaster::HasResource() const
{
    return Player::GetStockNum(StockId) >= StockAmountPerUse;
}

std::string EventMaster::GetEndDateInfo() const
{
    return Format(CommonTextType::EventEndDateInfo, DateTexts::Short(ReceptionCloseDate));
}

std::string EventMaster::GetBackgroundPath() const
{
    return Format("ondemand/event/event_{0}/background.jpg", Id);
}

std::string EventMaster::GetTipsPath() const
{
    return "ondemand/event/event_" + std::to_string(Id) + "/explanation_{0:00}.jpg";
}

bool EventMasterExtensions::IsPointAggregateTerm(const EventMaster* master)
{
    return !master || ITermMasterExtensions::IsValidTerm(master->StartDate, master->ReceptionCloseDate);
}
