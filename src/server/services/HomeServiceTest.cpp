#include "core/RecordTable.h"
#include "master/events/EventMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/items/RewardMaster.h"
#include "master/items/StockMaster.h"
#include "master/missions/LoginBonusMaster.h"
#include "master/testing/FillTable.h"
#include "server/players/Deliveries.h"
#include "server/players/GachaBook.h"
#include "server/players/Ledger.h"
#include "server/players/Passes.h"
#include "server/services/HomeContent.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/Player.h"
#include "shared/api/IFriendService.h"
#include "shared/api/IHomeService.h"
#include "shared/api/IUserService.h"

#include <fmt/ranges.h>

namespace Server {
namespace {

using namespace Shared::Objects;
using namespace Shared::Services;
using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::Field;
using testing::IsEmpty;
using testing::Not;
using testing::Pair;

class HomeServiceTest : public OnePlayerTest {
protected:
    HomeDataResponse Home(const std::vector<std::int64_t>& read = {})
    {
        return _device.Call(IHomeService::GetHomeDataAsync, read);
    }

    // Visits the home screen at that time, and returns the login bonus sheets that it shows. Each is written as
    // "id:before>today": `before` is the step that was stamped last, and `today` is the step that this visit stamps.
    std::string SheetsAt(const std::string& time)
    {
        _server.RunCommand("clock " + time);
        std::vector<std::string> sheets;
        for (const auto& [id, bonus] : Home().LoginBonuses)
            sheets.push_back(fmt::format("{}:{}>{}", id, bonus.BeforeSequence, bonus.TodaySequence));
        return fmt::to_string(fmt::join(sheets, " "));
    }

    // Replaces the game's login bonuses by these. Each has two steps, which bring one shell and ten shells.
    static void FillBonuses(std::vector<LoginBonusMaster> bonuses)
    {
        std::vector<LoginBonusItemMaster> steps;
        for (LoginBonusMaster& bonus : bonuses) {
            bonus.EndDate = bonus.EndDate == Date() ? Date::Max() : bonus.EndDate;
            for (const int step : {1, 2})
                steps.push_back({.LoginBonusPrimaryKey = bonus.Id, .Sequence = step, .RewardsPrimaryKey = {step}});
        }
        FillTable(bonuses);
        FillTable(steps);
        FillTable<RewardMaster>({
            {.Id = 1, .Category = RewardCategory::Stock, .RewardId = StockMaster::SoundShellId, .Amount = 1},
            {.Id = 2, .Category = RewardCategory::Stock, .RewardId = StockMaster::SoundShellId, .Amount = 10},
        });
    }
};

TEST_F(HomeServiceTest, ALoginBonusIsGrantedOncePerGameDay)
{
    FillBonuses({
        {.Id = 1, .Type = LoginBonusType::Common, .Loop = true},
        {.Id = 2, .Type = LoginBonusType::Subscription, .Loop = true},
        {.Id = 3, .Type = LoginBonusType::Campaign},
    });
    EXPECT_EQ(Home().Inventory->Stocks.at(StockMaster::SoundShellId), 2);
    EXPECT_EQ(Home().Inventory, nullptr);

    EXPECT_EQ(SheetsAt("2025-04-02 05:59"), "");
    EXPECT_EQ(SheetsAt("2025-04-02 06:00"), "1:1>2 2:0>0 3:1>2");
    EXPECT_EQ(SheetsAt("2025-04-09 12:00"), "1:2>1 2:0>0");
    EXPECT_THAT(_device.Call(IHomeService::GetLoginBonusProgressAsync),
                ElementsAre(Pair(1, 1), Pair(2, 0), Pair(3, 2)));
    EXPECT_EQ(RecordOf(1)->Inventory.Stocks.at(StockMaster::SoundShellId), 23);
    EXPECT_GE(RecordOf(1)->Profile->LastLoginAt, Date(2025, 4, 9))
        << "the last login must be updated, because friends can see it";
}

TEST_F(HomeServiceTest, AOneDayLoginBonusRepeatsEveryDay)
{
    FillBonuses({{.Id = 1, .Loop = true}});
    EditTable<LoginBonusItemMaster>([](auto& steps) { steps.pop_back(); });
    EXPECT_EQ(SheetsAt("2025-04-02 12:00"), "1:0>1");
    EXPECT_EQ(SheetsAt("2025-04-03 12:00"), "1:0>1");
}

TEST_F(HomeServiceTest, APassBoughtAfterLoginGrantsThatDaysBonus)
{
    FillBonuses({{.Id = 1, .Loop = true},
                 {.Id = 2, .Type = LoginBonusType::Subscription, .Loop = true, .SubscriptionId = 1},
                 {.Id = 3, .Type = LoginBonusType::Campaign, .Loop = true}});
    EXPECT_EQ(SheetsAt("2025-04-02 20:00"), "1:0>1 2:0>0 3:0>1");
    EXPECT_EQ(SheetsAt("2025-04-02 20:01"), "");
    AsUser(1, [](Call& call) { Passes::Extend(call, 1, 30); });
    EXPECT_EQ(SheetsAt("2025-04-02 20:02"), "1:1>1 2:0>1");
    EXPECT_EQ(SheetsAt("2025-04-02 20:03"), "");
    EXPECT_EQ(RecordOf(1)->Inventory.Stocks.at(StockMaster::SoundShellId), 3);
    EXPECT_EQ(SheetsAt("2025-04-03 20:00"), "1:1>2 2:1>2 3:1>2");
    EXPECT_EQ(SheetsAt("2025-04-03 20:01"), "");
}

TEST_F(HomeServiceTest, RenewingAPassGrantsNoSecondDailyBonus)
{
    FillBonuses({{.Id = 1, .Type = LoginBonusType::Subscription, .Loop = true, .SubscriptionId = 1},
                 {.Id = 2, .Type = LoginBonusType::Subscription, .Loop = true, .SubscriptionId = 2}});
    const auto buy = [this](int pass, int days) { AsUser(1, [=](Call& call) { Passes::Extend(call, pass, days); }); };
    _server.RunCommand("clock 2025-04-01 20:00");
    buy(1, 1);
    EXPECT_EQ(SheetsAt("2025-04-02 19:00"), "1:0>1 2:0>0");
    _server.RunCommand("clock 2025-04-02 21:00");
    buy(2, 30);
    EXPECT_EQ(SheetsAt("2025-04-02 21:01"), "1:1>0 2:0>1");
    buy(1, 30);
    EXPECT_EQ(SheetsAt("2025-04-02 21:02"), "");
}

TEST_F(HomeServiceTest, ALoginBonusIsGrantedOnlyDuringItsTerm)
{
    FillBonuses({
        {.Id = 1, .Loop = true, .EndDate = Date(2025, 4, 2)},
        {.Id = 2, .Loop = true, .LimitDays = 2},
        {.Id = 3, .ComebackDays = 5},
    });
    EXPECT_EQ(SheetsAt("2025-04-01 12:00"), "1:0>1 2:0>1");
    EXPECT_EQ(SheetsAt("2025-04-02 12:00"), "2:1>2");
    EXPECT_EQ(SheetsAt("2025-04-03 12:00"), "");
    EXPECT_EQ(SheetsAt("2025-04-08 12:00"), "3:0>1");
    EXPECT_EQ(SheetsAt("2025-04-09 12:00"), "3:1>2");
}

TEST_F(HomeServiceTest, AWrongClockDoesNotMakeALoginBonusExpire)
{
    FillBonuses({{.Id = 1}});
    Home();
    FillBonuses({{.Id = 2, .LimitDays = 2}});
    EXPECT_EQ(SheetsAt("2025-03-01 12:00"), "2:0>1");
    EXPECT_EQ(SheetsAt("2025-04-02 12:00"), "2:1>2");
}

TEST_F(HomeServiceTest, AYearlyLoginBonusRestartsEachYear)
{
    const auto fillFor = [](int year) {
        FillBonuses({{.Id = 1, .StartDate = Date(year, 12, 31, 18), .EndDate = Date(year + 1, 1, 8, 6)}});
    };
    fillFor(2025);
    EXPECT_EQ(SheetsAt("2025-12-31 12:00"), "");
    EXPECT_EQ(SheetsAt("2026-01-01 02:00"), "")
        << "02:00 belongs to the game day before, so there must be no new stamp";
    EXPECT_EQ(SheetsAt("2026-01-01 12:00"), "1:0>1");
    fillFor(2026);
    EXPECT_EQ(SheetsAt("2026-12-31 20:00"), "1:0>1");
    fillFor(2025);
    EXPECT_EQ(SheetsAt("2026-01-02 12:00"), "1:1>2")
        << "a visit while the clock was ahead must not prevent the next stamp";
    EXPECT_EQ(SheetsAt("2026-01-03 12:00"), "");
    fillFor(2026);
    EXPECT_EQ(SheetsAt("2027-01-07 12:00"), "1:1>2");
}

TEST_F(HomeServiceTest, EachLongAbsenceEarnsANewComebackBonus)
{
    FillBonuses({{.Id = 1, .Loop = true}, {.Id = 2, .LimitDays = 7, .ComebackDays = 14}});
    const struct {
        const char* Day;
        const char* Sheets; // in the notation of SheetsAt()
    } visits[] = {
        {"2025-04-01", "1:0>1"},       {"2025-04-14", "1:1>2"},
        {"2025-04-28", "1:2>1 2:0>1"}, {"2025-05-11", "1:1>2"}, // on 05-11, the 7 days of sheet 2 are over
        {"2025-05-25", "1:2>1 2:0>1"}, {"2025-05-26", "1:1>2 2:1>2"},
        {"2025-05-27", "1:2>1"},       {"2025-01-01", "1:1>2"}, // on 2025-01-01, the clock is set back by mistake
        {"2025-05-28", "1:2>1"},       {"2025-06-11", "1:1>2 2:0>1"},
    };
    for (const auto& [day, sheets] : visits)
        EXPECT_EQ(SheetsAt(fmt::format("{} 12:00", day)), sheets) << day;
}

// The record of the login stamps as older versions stored it. In those versions, a player could fill each sheet only
// once.
struct OldStamps {
    std::optional<Date> LastDay;
    OrderedMap<int, int> Sequences;
    OrderedMap<int, Date> FirstDays;

    static const RecordTable<OldStamps>& Describe()
    {
        static const RecordTable<OldStamps> table{
            "LoginStamps",
            {0, "LastDay", &OldStamps::LastDay},
            {1, "Sequences", &OldStamps::Sequences},
            {2, "FirstDays", &OldStamps::FirstDays},
        };
        return table;
    }
};

TEST_F(HomeServiceTest, OldAccountsKeepTheirLoginBonusProgress)
{
    const Date day(2025, 4, 1, 6);
    FillBonuses({{.Id = 1}, {.Id = 2, .LimitDays = 3}, {.Id = 3, .ComebackDays = 14}, {.Id = 4, .StartDate = day}});
    AsUser(1, [&](Call& call) {
        call.Record<OldStamps>() = {day, {{1, 1}, {2, 1}, {4, 2}}, {{1, day}, {2, day}, {4, day.AddYears(-1)}}};
    });
    EXPECT_EQ(SheetsAt("2025-04-15 12:00"), "1:1>2 3:0>1 4:0>1");
}

TEST_F(HomeServiceTest, SpentDiamondsDetermineTheNextMonthsRank)
{
    FillBonuses({{.Id = 1, .Type = LoginBonusType::VipBronze, .Loop = true},
                 {.Id = 2, .Type = LoginBonusType::VipSilver, .Loop = true}});
    AsUser(1, [](Call& call) { Ledger(call).Spend(StockMaster::FreeDiamondId, 1000); });
    EXPECT_EQ(SheetsAt("2025-05-01 05:59"), "");
    EXPECT_EQ(_device.Call(IUserService::GetMileageStatusAsync).Point, 1000);

    Pass(TimeSpan::FromMinutes(1));
    const MileageStatus status = _device.Call(IUserService::GetMileageStatusAsync);
    EXPECT_EQ(std::pair(status.Rank, status.Point), std::pair(MileageRank::Bronze, 0));
    EXPECT_EQ(Home().MileageRank, MileageRank::Bronze);
    EXPECT_EQ(Home().MileageRank, std::nullopt);
    EXPECT_EQ(SheetsAt("2025-05-02 12:00"), "1:1>2");

    AsUser(1, [](Call& call) { Ledger(call).Spend(StockMaster::FreeDiamondId, 1000); });
    EXPECT_EQ(SheetsAt("2025-07-01 12:00"), "") << "there must be no sheet, because no diamonds were spent in June";
}

TEST_F(HomeServiceTest, EveryLoginBonusOfTheGameCanBeGranted)
{
    for (int day = 0; day < 8; ++day) {
        EXPECT_THAT(Home().Inventory->Stocks, Not(IsEmpty()));
        Pass(TimeSpan::FromDays(1));
    }
}

TEST_F(HomeServiceTest, NoticesAndBannersAppearOnlyDuringTheirTerm)
{
    constexpr const char* Outage = "三號發電機停機，水不會退";
    constexpr int Raid = 40, Medley = 1;
    constexpr int LaterNotice = 9;
    const auto hangs = [](int event) {
        return Contains(Field(&HomeBanner::BannerUrl, fmt::format("ondemand/event/event_{}/banner_event.png", event)));
    };
    Pass(EventMaster::Get(Medley)->StartDate - StartTime);
    _device = DeviceOf(1);
    EXPECT_THAT(_device.Call(IHomeService::GetAllInformationAsync), Not(Contains(Field(&Information::Title, Outage))));
    EXPECT_THAT(Home().HomeBanners, hangs(Medley));

    _server.RunCommand("clock 2024-08-08 20:00");
    Home(); // makes the server calculate the dates of events for the new clock; the next line needs them
    _server.RunCommand("clock " + EventMaster::Get(Raid)->StartDate.AddDays(3).ToString("yyyy-MM-dd HH:mm"));
    const auto all = _device.Call(IHomeService::GetAllInformationAsync);
    EXPECT_EQ(all.at(0).Title, Outage);
    const std::int64_t outageId = all.at(0).Id;
    EXPECT_EQ(all.at(0).StartDate, EventMaster::Get(Raid)->StartDate);
    EXPECT_TRUE(_device.Call(IHomeService::GetInformationAsync, outageId).Content.contains("。\n\n有船"));
    EXPECT_EQ(_device.StatusOf(IHomeService::GetInformationAsync, LaterNotice), ApiStatusCode::BadRequest);
    EXPECT_THAT(Home().HomeBanners, AllOf(hangs(Raid), Not(hangs(Medley))));
    EXPECT_EQ(Home({outageId, 12345}).Notifications.at(HomeNotificationType::Info), std::ssize(all) - 1);

    EXPECT_THAT(Home().ForceShowInformation, IsEmpty()) << "no notice must open during the tutorial";
    _server.RunCommand("tutorial 1 None");
    EXPECT_THAT(Home().ForceShowInformation, ElementsAre(Field(&Information::Id, outageId)));
    EXPECT_THAT(Home({outageId}).ForceShowInformation, IsEmpty());
}

TEST_F(HomeServiceTest, AReturningEventGetsANewNotice)
{
    static constexpr int Raid = 40, Outage = 4;
    const auto idInTurn = [this](Date start, int day = 0) {
        EditTable<EventMaster>([start](auto& events) {
            EventMaster& raid = *std::ranges::find(events, Raid, &EventMaster::Id);
            raid.StartDate = start;
            raid.ReceptionCloseDate = start.AddDays(6);
        });
        _server.RunCommand("clock " + start.AddDays(day).ToString("yyyy-MM-dd HH:mm"));
        const auto all = _device.Call(IHomeService::GetAllInformationAsync);
        return std::ranges::find(all, Outage, [](const Information& each) { return each.Id % 1000; })->Id;
    };
    const Date known(2026, 12, 28, 6);
    EXPECT_EQ(idInTurn(known), Outage)
        << "the notice of this turn must keep its number from the file, because players have marked it as read";
    const std::int64_t next = idInTurn(known.AddDays(35));
    EXPECT_EQ(idInTurn(known.AddDays(35), 4), next);
    EXPECT_THAT((std::set{std::int64_t{Outage}, next, idInTurn(known.AddDays(70)), idInTurn(known.AddDays(-35))}),
                testing::SizeIs(4));
}

TEST_F(HomeServiceTest, ALoginBonusIsAdvertisedUntilItIsCompleted)
{
    constexpr int Sheet = 3, Days = 7;
    for (int day = 1; day <= Days; ++day, Pass(TimeSpan::FromDays(1))) {
        const auto hangs = Contains(Field(&HomeBanner::CustomHref, fmt::format("info:{}", Sheet)));
        const auto isUp = Contains(Field(&Information::Id, Sheet));
        EXPECT_EQ(testing::Value(Home().HomeBanners, hangs), day < Days) << day;
        EXPECT_EQ(testing::Value(_device.Call(IHomeService::GetAllInformationAsync), isUp), day < Days) << day;
    }
}

TEST_F(HomeServiceTest, AReturningCampaignIsAdvertisedWithANewNotice)
{
    constexpr int NewYear = 14;
    const auto noticeAt = [&](const std::string& day) {
        _server.RunCommand("clock " + day + " 12:00");
        const bool hangs =
            std::ranges::count(Home().HomeBanners, fmt::format("info:{}", NewYear), &HomeBanner::CustomHref) > 0;
        const auto all = _device.Call(IHomeService::GetAllInformationAsync);
        const auto found = std::ranges::find(all, NewYear, [](const Information& each) { return each.Id % 1000; });
        EXPECT_EQ(found != all.end(), hangs) << day;
        return found == all.end() ? 0 : found->Id;
    };
    EXPECT_EQ(noticeAt("2026-12-30"), 0);
    const std::int64_t first = noticeAt("2026-12-31");
    EXPECT_NE(first, 0);
    EXPECT_EQ(noticeAt("2027-01-07"), first);
    EXPECT_EQ(noticeAt("2027-01-08"), 0);
    const std::int64_t next = noticeAt("2027-12-31");
    EXPECT_TRUE(next != 0 && next != first);
}

TEST_F(HomeServiceTest, AGachaWithoutRemainingDrawsIsNotAdvertised)
{
    constexpr int Audition = 3;
    const auto hangs = Contains(Field(&HomeBanner::CustomHref, fmt::format("scene:GachaTop,{}", Audition)));
    EXPECT_THAT(Home().HomeBanners, hangs);
    EditTable<GachaMaster>([&](std::vector<GachaMaster>& gachas) {
        std::ranges::find(gachas, Audition, &GachaMaster::Id)->StepLoopCount = 1;
    });
    AsUser(1, [&](Call& call) { GachaBook::Of(call).Auditions[Audition].KeptCount = 1; });
    EXPECT_THAT(Home().HomeBanners, Not(hangs));
}

// If two notices had the same id, a player who has read one would never be told of the other.
TEST_F(HomeServiceTest, EveryNoticeHasAnIdOfItsOwn)
{
    std::set<std::int64_t> ids;
    for (const Notice& notice : ServerContent<NoticeBoard>().Notices)
        EXPECT_TRUE(notice.Id < 1000 && ids.insert(notice.Id).second) << notice.Title;
}

TEST_F(HomeServiceTest, AGachaNoticeIsShownEvenIfItNamesNoGacha)
{
    auto& notices = const_cast<NoticeBoard&>(ServerContent<NoticeBoard>()).Notices;
    notices.emplace_back().Id = 900;
    notices.back().Category = InformationCategory::Gacha;
    Home();
    EXPECT_THAT(_device.Call(IHomeService::GetAllInformationAsync), Contains(Field(&Information::Id, 900)));
}

TEST_F(HomeServiceTest, TheFreeStaminaRecoveryShowsABadgeUntilUsed)
{
    EXPECT_EQ(Home().Notifications.at(HomeNotificationType::FreeVoltage), 1);
    _device.Call(IUserService::RecoveryVoltageAsync, {{StockMaster::FreeDiamondId, 0}});
    EXPECT_EQ(Home().Notifications.at(HomeNotificationType::FreeVoltage), 0);
}

TEST_F(HomeServiceTest, ADeliveryArrivesOnceOnItsDate)
{
    constexpr int Tape = 101;
    FillTable<ExchangeMaster>({{.Id = 4, .Name = "船", .DeliveryEffectId = 1, .DeliveryDate = Date(2025, 4, 3)}});
    AsUser(1, [](Call& call) {
        for (const int count : {2, 3})
            Deliveries(call).Order({RewardCategory::Stock, Tape, count}, ExchangeMaster::Get(4));
    });
    EXPECT_THAT(Home().DeliveryPresents, IsEmpty());

    _server.RunCommand("clock 2025-04-03 12:00");
    const int before = RecordOf(1)->Inventory.Stocks[Tape];
    const auto arrivals = Home().DeliveryPresents;
    ASSERT_EQ(arrivals.size(), 1u);
    EXPECT_EQ(std::get<0>(arrivals[0]), "船");
    EXPECT_EQ(std::get<2>(arrivals[0]).size(), 2u);
    EXPECT_EQ(RecordOf(1)->Inventory.Stocks.at(Tape), before + 5);
    EXPECT_THAT(Home().DeliveryPresents, IsEmpty());
    EXPECT_EQ(Home().Notifications.at(HomeNotificationType::Present), 0);
}

TEST_F(HomeServiceTest, AFriendRequestHasABadgeUntilItIsAnswered)
{
    auto other = NewPlayer();
    other.Call(IFriendService::SendFriendRequestAsync, 1, false);
    EXPECT_EQ(Home().Notifications.at(HomeNotificationType::FriendRequest), 1);
    _device.Call(IFriendService::SendFriendRequestAsync, 2, true);
    EXPECT_EQ(Home().Notifications.at(HomeNotificationType::FriendRequest), 0);
}

TEST_F(HomeServiceTest, LikesAreLimitedPerDay)
{
    const int limit = ServerContent<HomeContent>().LikesPerDay;
    auto second = NewPlayer();
    for (int count = 0; count < limit; ++count)
        NewPlayer();
    const auto like = [&](std::int64_t target) { return second.StatusOf(IHomeService::SendLikeAsync, target); };

    EXPECT_EQ(like(2), ApiStatusCode::BadRequest);
    EXPECT_EQ(like(999), ApiStatusCode::PlayerDataNotFound);
    EXPECT_EQ(like(1), TestDevice::Accepted);
    EXPECT_EQ(like(1), ApiStatusCode::DailyLimitExceed);
    for (int target = 3; target < limit + 2; ++target)
        EXPECT_EQ(like(target), TestDevice::Accepted);
    EXPECT_EQ(like(limit + 2), ApiStatusCode::DailyLimitExceed);
    Pass(TimeSpan::FromDays(1));
    EXPECT_EQ(like(1), TestDevice::Accepted);

    second.Call(IUserService::SetProfileConfigsAsync, {ProfileAccessType::PlayerId});
    _device.Call(IHomeService::SendLikeAsync, 3);
    EXPECT_EQ(Home().Notifications.at(HomeNotificationType::Like), 2);
    const LikeResponse likes = _device.Call(IHomeService::GetAllLikesAsync);
    EXPECT_EQ(std::pair(likes.LikeReceivedCount, likes.TodayLikedCount), std::pair(2, 1));
    EXPECT_THAT(likes.Likes,
                ElementsAre(Field(&Like::Received, true), Field(&Like::Received, true), Field(&Like::Received, false)));
    EXPECT_EQ(likes.Likes[0].TargetUser->Id, 2);
    EXPECT_FALSE(likes.Likes[0].TargetUser->PlayerId);
    EXPECT_EQ(Home().Notifications.at(HomeNotificationType::Like), 0);
}

} // namespace
} // namespace Server
