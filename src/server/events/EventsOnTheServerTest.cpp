#include "core/Numbers.h"
#include "master/events/BingoMasters.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/SlotMasters.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"
#include "server/events/EventPlaces.h"
#include "server/residents/Resident.h"
#include "server/testing/ServiceTest.h"
#include "shared/api/IEventBingoService.h"
#include "shared/api/IEventPokerService.h"
#include "shared/api/IEventService.h"
#include "shared/api/IEventSlotService.h"
#include "shared/api/IHomeService.h"
#include "shared/api/ILiveService.h"
#include "shared/api/IMissionService.h"
#include "shared/api/IPresentService.h"
#include "shared/logic/EventBonus.h"
#include "shared/logic/EventPoker.h"

namespace Server {
namespace {

using namespace Shared::Objects;
using namespace Shared::Services;
using testing::Contains;
using testing::Field;
using testing::IsSupersetOf;
using testing::Pair;

constexpr int Bingo = 2, Slot = 4, Poker = 5, Raid = 40;
constexpr int Easy = 1100011, Lesson = 11;

class EventsOnTheServerTest : public ServiceTest {
protected:
    EventsOnTheServerTest()
    {
        FillTable<ChartNoteCountMaster>({{.ChartId = Easy, .Count = 100}, {.ChartId = Lesson, .Count = 100}});
    }

    // Sets the server's clock. `sinceStart` counts from the beginning of the event.
    void GoTo(int eventId, TimeSpan sinceStart = TimeSpan::FromHours(1))
    {
        GoTo(EventMaster::Get(eventId)->StartDate + sinceStart);
    }
    void GoTo(Date date) { _server.RunCommand("clock " + date.ToString("yyyy-MM-dd HH:mm")); }

    static std::int64_t StartLive(TestDevice& device, int stamina = 1, int chart = Easy)
    {
        const LiveStartRequest request{.ChartIds = {chart}, .VoltageUseCount = stamina, .DeckId = 1};
        return device.Call(ILiveService::StartSoloLiveAsync, request).PlayIdx;
    }

    LiveResult FinishLive(TestDevice& device, std::int64_t play)
    {
        _server.RunCommand("curtain");
        const ScoreData score{.Hp = 1000, .Score = 100'000, .MaxCombo = 100, .PerfectCount = 100};
        return device.Call(ILiveService::FinishAsync, LiveFinishRequest{.PlayIdx = play, .ScoreData = score});
    }

    LiveResult PlayLive(TestDevice& device, int stamina = 1) { return FinishLive(device, StartLive(device, stamina)); }

    // Sets the clock to this date, and visits the home screen. Returns how many rewards player 1 has got by then for
    // ranks in the main ranking.
    std::ptrdiff_t PaymentsOn(Date date)
    {
        GoTo(date);
        TestDevice device = DeviceOf(1);
        device.Call(IHomeService::GetHomeDataAsync, {});
        const auto all = device.Call(IPresentService::GetAllPresentsAsync).Presents;
        return std::ranges::count_if(all, [](const auto& entry) { return entry.second.Message.contains("活動Pt第"); });
    }

    static int PointsOf(const EventDataBase& data, int eventId)
    {
        const int id = EventMaster::Get(eventId)->GetAggregation(EventAggregationType::MainAddPoint)->Id;
        const EventRank* rank = data.Ranks.Find({id, EventRank::MainNumber});
        return rank ? rank->Point : 0;
    }
};

TEST_F(EventsOnTheServerTest, ALiveEarnsEventPointsAndTheirRewards)
{
    GoTo(Bingo);
    TestDevice device = NewPlayer();

    const LiveResult result = PlayLive(device, 2);
    ASSERT_EQ(result.EventData.size(), 1u);
    const EventResponse& event = result.EventData.front();
    int points = event.ParameterBonusPoint;
    for (const EventPointDetail& detail : event.PointDetails)
        points += detail.Point;
    const int percent = Shared::Logic::CardBonusPercentOf(Bingo, result.Cards);
    EXPECT_GT(percent, 0) << "at least one card must give a bonus";
    EXPECT_EQ(PointsOf(*event.EventData, Bingo), 2 * (points + Shared::Logic::PercentOf(points, percent)));
    EXPECT_THAT(event.PointDetails, Contains(Field(&EventPointDetail::Name, "分數評價")));
    const auto rewards = EventPointRewardMaster::GetRewards(20, 0, PointsOf(*event.EventData, Bingo));
    ASSERT_FALSE(rewards.empty());
    EXPECT_TRUE(result.Inventory->Stocks.Find(rewards.front().Id));

    const EventInfo info = device.Call(IEventService::GetInfoAsync, Bingo);
    EXPECT_EQ(PointsOf(*info.EventData, Bingo), PointsOf(*event.EventData, Bingo));
    EXPECT_EQ(info.LastRewardRequiredPoints.at(20), PointsOf(*event.EventData, Bingo));
}

TEST_F(EventsOnTheServerTest, ARehearsalDoesNotAdvanceTheEventsMinigame)
{
    for (const auto& [user, event] : {std::pair{1, Slot}, {2, Poker}}) {
        GoTo(event);
        TestDevice device = NewPlayer();
        EXPECT_TRUE(PlayLive(device, 0).EventData.empty()) << "a live in the tutorial must bring no points";
        _server.RunCommand(fmt::format("tutorial {} None", user));
        device.Call(IEventService::GetInfoAsync, event);
        const auto game = [&] {
            EventInfo info = device.Call(IEventService::GetInfoAsync, event);
            info.EventData->Ranks.clear();
            info.LastRewardRequiredPoints.clear();
            return SerializePlain(info);
        };
        const auto before = game();
        const LiveResult result = PlayLive(device, 0);
        EXPECT_THAT(PointsOf(*result.EventData.at(0).EventData, event),
                    testing::AllOf(testing::Gt(0), testing::Lt(20)));
        EXPECT_EQ(game(), before);
        EXPECT_FALSE(result.Inventory->Stocks.Find(EventMaster::Get(event)->StockId));
        EXPECT_TRUE(FinishLive(device, StartLive(device, 0, Lesson)).EventData.empty())
            << "the lesson must bring no points";
    }
}

TEST_F(EventsOnTheServerTest, RehearsalPointsCountTowardsTheNextBingoBall)
{
    GoTo(Bingo);
    TestDevice device = NewPlayer();
    _server.RunCommand("tutorial 1 None");
    const auto data = PlayLive(device, 0).EventData.at(0).EventData;
    EXPECT_EQ(dynamic_cast<const EventBingoData&>(*data).BingoModel.RestPoint, PointsOf(*data, Bingo));
}

TEST_F(EventsOnTheServerTest, LeftoverPointsCountForTheNextBingoCard)
{
    constexpr int LinesMission = 102102, PointsMission = 102103, Lines = 12, Card = 543001;
    SetGoal(LinesMission, {Lines});
    FillTable<BingoCardMaster>({{.MinCardNumber = 1, .LotNumberNeedPoint = 1}});
    FillTable<BingoRewardMaster>({{.Category = BingoRewardCategory::Complete,
                                   .MaxAmount = 1,
                                   .RewardCategory = RewardCategory::Card,
                                   .RewardId = Card,
                                   .RewardAmount = 1}});
    GoTo(Bingo);
    TestDevice device = NewPlayer();
    const auto data = PlayLive(device, 2).EventData.at(0).EventData;
    const auto missions =
        device.Call(IMissionService::ReceiveRewardAndGetMissionDetailsAsync, MissionCategory::TimeLimited).Groups;
    EXPECT_THAT(missions.at(102).Panels.at(1021).Values,
                IsSupersetOf({Pair(LinesMission, Lines), Pair(PointsMission, PointsOf(*data, Bingo))}));
    const BingoModel next = device.Call(IEventBingoService::GetBingoCardAsync, Bingo);
    EXPECT_EQ(next.CardNumber, 2);
    EXPECT_GT(next.RestPoint, 0);
    EXPECT_EQ(next.RestPoint, dynamic_cast<const EventBingoData&>(*data).BingoModel.RestPoint);
    EXPECT_TRUE(RecordOf(1)->Inventory.Cards.contains(Card)) << "the reward for the full card must be there";
}

TEST_F(EventsOnTheServerTest, RaidBonusPointsDependOnTheDecksPhysicalValue)
{
    GoTo(Raid);
    TestDevice device = NewPlayer();
    _server.RunCommand("veteran 1"); // adds support cards, and a club that strengthens the deck
    const auto player = RecordOf(1);
    const int physical = player->UserDecks.at(1).GetParameterDetail(*player).Parameters[2];
    EXPECT_EQ(PlayLive(device).EventData.at(0).ParameterBonusPoint, physical / 1000);
}

TEST_F(EventsOnTheServerTest, ALiveStartedBeforeClosingTimeCounts)
{
    const EventMaster* event = EventMaster::Get(Bingo);
    GoTo(event->ReceptionCloseDate.AddMinutes(-1));
    TestDevice device = NewPlayer();
    const std::vector<std::int64_t> plays{StartLive(device), StartLive(device)};
    GoTo(event->ReceptionCloseDate.AddMinutes(2));
    const auto counted = FinishLive(device, plays[0]).EventData;
    ASSERT_EQ(counted.size(), 1u);
    EXPECT_GT(PointsOf(*counted.front().EventData, Bingo), 0);
    EXPECT_TRUE(counted.front().EventData->Ranks.Find({21, 6}))
        << "the live must count for the ranking of the last day";
    EXPECT_TRUE(PlayLive(device).EventData.empty()) << "a live that begins after the event has closed must not count";
    GoTo(event->RankFixStartDate);
    EXPECT_TRUE(FinishLive(device, plays[1]).EventData.empty());
}

TEST_F(EventsOnTheServerTest, PointsFromAnEventsLastHoursCountForItsLastRankingDay)
{
    EditTable<EventMaster>([](auto& events) {
        EventMaster& event = *std::ranges::find(events, Bingo, &EventMaster::Id);
        event.ReceptionCloseDate = event.StartDate.AddDays(2).AddHours(-1);
    });
    EditTable<EventAggregationBaseMaster>([](auto&) {}); // replaces the rows, because they have cached the old dates
    GoTo(EventMaster::Get(Bingo)->ReceptionCloseDate.AddHours(-1));
    TestDevice device = NewPlayer();
    const auto ranks = PlayLive(device).EventData.at(0).EventData->Ranks;
    EXPECT_TRUE(ranks.Find({21, 2}));
    EXPECT_FALSE(ranks.Find({21, 3}));
}

TEST_F(EventsOnTheServerTest, AVeteransEarlierEventRewardsAreNotAnnouncedAgain)
{
    GoTo(Bingo);
    TestDevice device = NewPlayer();
    _server.RunCommand("veteran 1");
    const EventInfo info = device.Call(IEventService::GetInfoAsync, Bingo);
    EXPECT_GT(PointsOf(*info.EventData, Bingo), 0);
    EXPECT_EQ(info.LastRewardRequiredPoints.at(20), PointsOf(*info.EventData, Bingo));
}

TEST_F(EventsOnTheServerTest, RankingRewardsArePaidOnceWithTheResults)
{
    GoTo(Bingo, TimeSpan::FromDays(2));
    TestDevice device = NewPlayer();
    PlayLive(device);
    const auto rankings = device.Call(IEventService::GetRankingsAsync, Bingo);
    for (const int day : {1, 2, 3})
        EXPECT_TRUE(rankings.Find({21, day})) << day;
    const EventRankingInfo& whole = rankings.at({20, 0});
    EXPECT_GT(whole.TopRankings.size(), 3u);
    EXPECT_TRUE(std::ranges::is_sorted(whole.TopRankings, std::greater(), &EventRank::Point));
    EXPECT_EQ(std::ranges::count(whole.AroundMeRankings, 1, [](const auto& row) { return row.UserProfile->Id; }), 1);

    const EventMaster* event = EventMaster::Get(Bingo);
    GoTo(event->ReceptionCloseDate.AddMinutes(1));
    EXPECT_EQ(device.StatusOf(IEventService::GetRankingsAsync, Bingo), ApiStatusCode::TermsNotValid);
    const auto presents = [&] {
        const auto home = device.Call(IHomeService::GetHomeDataAsync, std::vector<std::int64_t>());
        const auto all = device.Call(IPresentService::GetAllPresentsAsync).Presents;
        EXPECT_EQ(home.Notifications.at(HomeNotificationType::Present), std::ssize(all));
        const Reward ofTheLast = EventRankingRewardMaster::Get(2005)->ToReward();
        return std::ranges::count_if(all, [&](const auto& entry) {
            return entry.second.Message.contains("活動Pt第") && entry.second.Reward == ofTheLast;
        });
    };
    EXPECT_EQ(presents(), 0);
    GoTo(event->EndDate.AddDays(3));
    EXPECT_EQ(presents(), 1);
    EXPECT_EQ(presents(), 1) << "the reward must be given only once";
    EXPECT_EQ(device.StatusOf(IEventService::GetInfoAsync, Bingo), ApiStatusCode::TermsNotValid);
}

TEST_F(EventsOnTheServerTest, WithThreeSongsAnEveningAPlayerBeatsAQuarterOfResidents)
{
    constexpr int Turns = 50;
    // The event points of a player who plays three songs on each of six evenings, and hits nine of ten notes.
    constexpr int PointsOfThreeSongs = 7000;
    int behind = 0;
    for (int turn = 0; turn < Turns; ++turn) {
        const Date start = EventMaster::Get(Bingo)->StartDate.AddDays(35 * turn);
        const Date close = start.AddHours(135);
        behind += static_cast<int>(std::ranges::count_if(Resident::All(), [&](const Resident& resident) {
            return PlaceOfResident(resident, start, 20, start, close).Points < PointsOfThreeSongs;
        }));
    }
    EXPECT_GT(behind, Turns * std::ssize(Resident::All()) / 4);
}

TEST_F(EventsOnTheServerTest, ResidentsEarnEventPointsOnlyInTheEvening)
{
    constexpr int StepsOfDay = 48;
    GoTo(Bingo);
    TestDevice device = NewPlayer();
    std::map<std::int64_t, int> points;
    for (int step = 1; step <= 3 * StepsOfDay; ++step) {
        GoTo(Bingo, TimeSpan::FromMinutes(30 * step));
        const int hour = (6 + step / 2) % 24;
        std::ptrdiff_t gaining = 0;
        for (const EventRank& row : device.Call(IEventService::GetRankingsAsync, Bingo).at({20, 0}).TopRankings) {
            const int before = std::exchange(points[row.UserProfile->Id], row.Point);
            EXPECT_GE(row.Point, before);
            gaining += row.Point > before ? 1 : 0;
        }
        EXPECT_LE(gaining, hour >= 18 || hour <= 4 ? 12 : 0) << "at " << hour;
    }
    EXPECT_GT(points.size(), 15u);

    const auto rankings = device.Call(IEventService::GetRankingsAsync, Bingo);
    for (const int day : {1, 2, 3, 4})
        for (const EventRank& row : rankings.at({21, day}).TopRankings)
            points[row.UserProfile->Id] -= row.Point;
    EXPECT_THAT(points, testing::Each(Pair(testing::_, 0))) << "the points of all days must add up to the total";
}

TEST_F(EventsOnTheServerTest, ResidentsRankOnlyInSetListsTheyHaveUnlocked)
{
    constexpr int Medley = 1;
    GoTo(EventMaster::Get(Medley)->ReceptionCloseDate.AddMinutes(-1));
    TestDevice device = NewPlayer();
    const auto rankings = device.Call(IEventService::GetRankingsAsync, Medley);
    std::map<std::int64_t, int> points;
    for (const EventRank& row : rankings.at({10, 0}).TopRankings)
        points[row.UserProfile->Id] = row.Point;
    for (const int list : {11, 12}) {
        const auto& rows = rankings.at({list, 0}).TopRankings;
        EXPECT_GT(rows.size(), 10u);
        for (const EventRank& row : rows)
            EXPECT_GE(points[row.UserProfile->Id], EventMedleySetlistMaster::Get(list)->RequiredPoint);
    }
}

TEST_F(EventsOnTheServerTest, RankingRewardsArePaidOnceIfAnEventsEndIsMoved)
{
    const auto moveEnd = [](int days) {
        EditTable<EventMaster>([days](auto& events) {
            EventMaster& event = *std::ranges::find(events, Bingo, &EventMaster::Id);
            for (Date* date : {&event.ReceptionCloseDate, &event.ResultAnnouncementDate, &event.EndDate})
                *date = date->AddDays(days);
        });
        // Replaces the rows, because they have cached the old dates.
        EditTable<EventAggregationBaseMaster>([](auto&) {});
    };
    const auto play = [this] {
        TestDevice device = DeviceOf(1);
        PlayLive(device);
    };
    GoTo(Bingo);
    NewPlayer();
    const Date results = EventMaster::Get(Bingo)->ResultAnnouncementDate;

    play();
    moveEnd(4);
    EXPECT_EQ(PaymentsOn(results.AddHours(1)), 0) << "nothing must be paid yet, because the event was extended";
    play();
    moveEnd(-1);
    EXPECT_EQ(PaymentsOn(results.AddDays(3).AddHours(-1)), 0);
    EXPECT_EQ(PaymentsOn(results.AddDays(3)), 1);

    moveEnd(2);
    play();
    EXPECT_EQ(PaymentsOn(results.AddDays(5)), 1)
        << "the reward must not be paid again, because the results had already been announced";
}

TEST_F(EventsOnTheServerTest, AShortenedEventRewardsNoFirstPlaceForARemovedDay)
{
    GoTo(Bingo, TimeSpan::FromDays(3));
    TestDevice device = NewPlayer();
    PlayLive(device);
    EditTable<EventMaster>([](auto& events) {
        EventMaster& event = *std::ranges::find(events, Bingo, &EventMaster::Id);
        event.ReceptionCloseDate = event.ResultAnnouncementDate = event.StartDate.AddDays(2);
    });
    EditTable<EventAggregationBaseMaster>([](auto&) {}); // replaces the rows, because they have cached the old dates

    GoTo(Bingo, TimeSpan::FromDays(5));
    device = DeviceOf(1);
    device.Call(IHomeService::GetHomeDataAsync, {});
    for (const auto& [id, present] : device.Call(IPresentService::GetAllPresentsAsync).Presents)
        EXPECT_FALSE(present.Message.contains("單日Pt第 1 名")) << present.Message;
}

TEST_F(EventsOnTheServerTest, FinalRankingRewardsArePaidEvenAfterATooEarlyPayment)
{
    GoTo(Bingo);
    TestDevice device = NewPlayer();
    const Date start = EventMaster::Get(Bingo)->StartDate;
    const Date results = EventMaster::Get(Bingo)->ResultAnnouncementDate;
    PlayLive(device);
    EXPECT_EQ(PaymentsOn(results), 1);
    EXPECT_EQ(PaymentsOn(start.AddHours(2)), 1);
    device = DeviceOf(1);
    PlayLive(device);
    EXPECT_EQ(PaymentsOn(results), 2);
}

TEST_F(EventsOnTheServerTest, AReturningEventStartsWithZeroPoints)
{
    GoTo(Slot);
    TestDevice device = NewPlayer();
    const auto points = [&] { return PointsOf(*device.Call(IEventService::GetInfoAsync, Slot).EventData, Slot); };
    PlayLive(device);
    EXPECT_GT(points(), 0);
    const Date firstTurn = EventMaster::Get(Slot)->StartDate;

    // No update changes the tables in this test. So the server itself must notice that the event's turn has ended, and
    // later that its next turn has begun.
    Pass(TimeSpan::FromDays(7));
    device = DeviceOf(1);
    EXPECT_EQ(device.StatusOf(IEventService::GetInfoAsync, Slot), ApiStatusCode::TermsNotValid);
    EXPECT_THAT(EventMaster::GetCurrent(), testing::AllOf(testing::NotNull(), testing::Ne(EventMaster::Get(Slot))));
    Pass(RoundOfEvents() - TimeSpan::FromDays(7));
    device = DeviceOf(1);
    EXPECT_EQ(points(), 0);
    EXPECT_EQ(EventMaster::Get(Slot)->StartDate, firstTurn + RoundOfEvents());
}

TEST_F(EventsOnTheServerTest, APokerHandBringsPointsOnlyWhenItsLastCardIsDrawn)
{
    using Shared::Logic::EventPoker;
    constexpr int AnyHand = 105101;
    SetGoal(AnyHand, {1, std::to_underlying(PokerHandCategory::HighCard)});
    GoTo(Poker);
    TestDevice device = NewPlayer();
    _server.RunCommand("stamina 1 10");
    int stake = 0;
    for (int cards = EventPoker::FixedCardNum + 1; cards <= EventPoker::UserCardNum; ++cards) {
        const LiveResult result = PlayLive(device);
        const auto data = std::dynamic_pointer_cast<EventPokerData>(result.EventData.front().EventData);
        ASSERT_TRUE(data);
        EXPECT_EQ(std::ssize(data->DrawCards), cards);
        stake += data->ResultGetPoint;
        EXPECT_EQ(data->TotalPoint, stake);
        const bool isPaid = data->Ranks.Find({51, 0}) != nullptr;
        EXPECT_EQ(isPaid, cards == EventPoker::UserCardNum);
        EXPECT_EQ(std::ranges::count(device.LastReplyHeader.ClearedMissions, AnyHand), isPaid);
        if (isPaid) {
            EXPECT_GE(data->Ranks.at({51, 0}).Point, stake);
            EXPECT_EQ(result.Inventory->Stocks.at(9802), data->Ranks.at({51, 0}).Point);
        }
    }

    const int stamina = RecordOf(1)->Voltage.LastModifiedValue;
    const EventPokerFoldResponse fresh = device.Call(IEventPokerService::PokerFoldAsync, Poker);
    EXPECT_EQ(fresh.DrawCards.size(), static_cast<std::size_t>(EventPoker::FixedCardNum));
    EXPECT_EQ(fresh.Voltage.LastModifiedValue, stamina - 1);
    GoTo(EventMaster::Get(Poker)->ReceptionCloseDate.AddMinutes(1));
    EXPECT_EQ(device.StatusOf(IEventPokerService::PokerFoldAsync, Poker), ApiStatusCode::TermsNotValid);
}

// Also tests that an event's starting items are not given again. Bingo cards and the slot machine's plays of chance
// time are stored in the same way as the poker hand, so they need no test of their own.
TEST_F(EventsOnTheServerTest, AWrongClockDoesNotDiscardThePokerHand)
{
    GoTo(Poker);
    TestDevice device = NewPlayer();
    const auto hand = [&] {
        const EventInfo info = device.Call(IEventService::GetInfoAsync, Poker);
        const auto& table = dynamic_cast<const EventPokerData&>(*info.EventData);
        return std::pair(table.DrawCards, table.TotalPoint);
    };
    PlayLive(device);
    const auto held = hand();
    EXPECT_FALSE(held.first.empty());
    EXPECT_GT(held.second, 0);

    const auto visitNextTurn = [&](TimeSpan way) {
        Pass(way);
        device = DeviceOf(1);
    };
    visitNextTurn(RoundOfEvents());
    EXPECT_EQ(hand().second, 0);
    visitNextTurn(-RoundOfEvents());
    EXPECT_EQ(hand(), held);

    GoTo(Slot);
    const auto welcome = [&] { return device.Call(IEventService::GetInfoAsync, Slot).AffectedStocks.size(); };
    EXPECT_EQ(welcome(), 1u);
    visitNextTurn(RoundOfEvents());
    EXPECT_EQ(welcome(), 1u);
    visitNextTurn(-RoundOfEvents());
    EXPECT_EQ(welcome(), 0u);
}

TEST_F(EventsOnTheServerTest, AnEventGivesItsStartingItemsOnlyOnce)
{
    constexpr int Medley = 1, Ticket = 9801, Coin = 9805;
    TestDevice device = NewPlayer();
    const auto given = [&](int event, int stock) {
        const auto home = device.Call(IHomeService::GetHomeDataAsync, {}).Inventory;
        EXPECT_TRUE(device.Call(IEventService::GetInfoAsync, event).AffectedStocks.empty());
        const int* total = home ? home->Stocks.Find(stock) : nullptr;
        return total ? *total : 0;
    };
    GoTo(Medley);
    device = DeviceOf(1);
    EXPECT_EQ(given(Medley, Ticket), 100);
    EXPECT_EQ(given(Medley, Ticket), 0);

    GoTo(Slot);
    device = DeviceOf(1);
    EXPECT_GT(PlayLive(device).Inventory->Stocks.at(Coin), 50);
    EXPECT_EQ(given(Slot, Coin), 0);
}

TEST_F(EventsOnTheServerTest, TheSlotMachineAcceptsOnlyMinimumOrMaximumBets)
{
    constexpr int Coin = 9805;
    GoTo(Slot);
    TestDevice device = NewPlayer();
    EXPECT_EQ(device.Call(IEventService::GetInfoAsync, Slot).AffectedStocks.at(Coin), 50);
    EXPECT_TRUE(device.Call(IEventService::GetInfoAsync, Slot).AffectedStocks.empty())
        << "the coins to start with must be given only once";
    EXPECT_EQ(device.StatusOf(IEventSlotService::PlaySlotAsync, Slot, 10), ApiStatusCode::StockNotEnough);

    _server.RunCommand("give 1 Stock 9805 99950");
    auto held = RecordOf(1)->Inventory.Stocks;
    int chances = 0;
    for (int play = 0; play < 200; ++play) {
        const int most = chances > 0 ? std::min(chances, 10) : 10;
        if (most > 2)
            EXPECT_EQ(device.StatusOf(IEventSlotService::PlaySlotAsync, Slot, 2), ApiStatusCode::BadRequest);
        const int bet = play % 2 ? 1 : most;
        const SlotResult result = device.Call(IEventSlotService::PlaySlotAsync, Slot, bet);
        const SlotRewardMaster* prize = SlotRewardMaster::Get(result.SlotRewardId);
        EXPECT_EQ(prize->EffectId, SlotEffectMaster::Get(result.SlotEffectId)->EffectId);
        EXPECT_GT(chances > 0 ? prize->ChanceTimeRate : prize->NormalRate, 0);
        held[Coin] -= 10 * bet;
        held[prize->StockPrimaryKey] += prize->Amount * bet;
        for (const int stock : {Coin, prize->StockPrimaryKey})
            EXPECT_EQ(result.Stocks.at(stock), held[stock]);
        const int rest = std::max(0, chances - bet);
        EXPECT_TRUE(result.ChanceTimeCount == rest || result.ChanceTimeCount == rest + 10);
        chances = result.ChanceTimeCount;
    }
}

TEST_F(EventsOnTheServerTest, ChanceTimeWithoutRatesUsesTheNormalRates)
{
    GoTo(Slot);
    TestDevice device = NewPlayer();
    device.Call(IEventService::GetInfoAsync, Slot);
    EditTable<SlotRewardMaster>([](auto& prizes) {
        for (SlotRewardMaster& prize : prizes)
            prize.ChanceTimeRate = 0;
    });
    EditTable<SlotEffectMaster>([](auto& effects) {
        for (SlotEffectMaster& effect : effects)
            effect.ToChanceRate = 100;
    });
    EXPECT_EQ(device.Call(IEventSlotService::PlaySlotAsync, Slot, 1).ChanceTimeCount, 10);
    EXPECT_EQ(device.Call(IEventSlotService::PlaySlotAsync, Slot, 1).ChanceTimeCount, 19);
}

TEST_F(EventsOnTheServerTest, AJackpotThatWinsNoCardShowsNoNewMember)
{
    constexpr int OneJackpot = 104102;
    SetGoal(OneJackpot, {1});
    EditTable<SlotRewardMaster>([](auto& prizes) {
        std::erase_if(prizes, [](const auto& prize) { return prize.EffectId != SlotEffectMaster::Jackpot; });
        for (SlotRewardMaster& prize : prizes)
            prize.CardId = prize.StampId = 0;
    });
    const auto showsMember = [](const SlotEffectMaster& effect) {
        return (std::to_underlying(effect.Phase) & std::to_underlying(SlotEffectPhase::Card)) != 0;
    };
    EditTable<SlotEffectMaster>([showsMember](auto& effects) {
        for (SlotEffectMaster& effect : effects)
            effect.NormalRate = showsMember(effect);
    });
    GoTo(Slot);
    TestDevice device = NewPlayer();
    device.Call(IEventService::GetInfoAsync, Slot);
    const SlotResult result = device.Call(IEventSlotService::PlaySlotAsync, Slot, 1);
    EXPECT_THAT(device.LastReplyHeader.ClearedMissions, Contains(OneJackpot));
    const SlotEffectMaster* effect = SlotEffectMaster::Get(result.SlotEffectId);
    EXPECT_EQ(effect->EffectId, SlotEffectMaster::Jackpot);
    EXPECT_FALSE(showsMember(*effect))
        << "this effect must not be chosen, because it shows a new member instead of the result";
}

} // namespace
} // namespace Server
