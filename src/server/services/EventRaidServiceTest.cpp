#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"
#include "server/lives/LiveContent.h"
#include "server/players/Accounts.h"
#include "server/testing/ServiceTest.h"
#include "shared/Player.h"
#include "shared/api/IEventRaidService.h"
#include "shared/api/IEventService.h"
#include "shared/api/IHomeService.h"
#include "shared/api/ILiveService.h"
#include "shared/api/IPresentService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using enum ApiStatusCode;

// Begins on the first evening of the raid, when only the first boss is there and some residents have attacked it.
class EventRaidServiceTest : public ServiceTest {
protected:
    static constexpr int Raid = 40, Blades = 31, Shaft = 32, Bingo = 2, Chart = 1100011;

    EventRaidServiceTest()
    {
        FillTable<ChartNoteCountMaster>({{.ChartId = Chart, .Count = 100}});
        Pass(EventMaster::Get(Raid)->StartDate.AddHours(14.5) - StartTime);
        _device.emplace(NewPlayer());
    }

    RaidBossInfo Boss() { return _device->Call(IEventRaidService::GetActiveBossesAsync, Raid).Bosses.at(0); }

    LiveStartRequest Live(int boss, int stamina = 1)
    {
        return {.ChartIds = {Chart}, .VoltageUseCount = stamina, .DeckId = 1, .EventAggregationId = boss};
    }

    LiveResult Play(int score, int stamina = 1, TimeSpan time = {}, int boss = Blades)
    {
        const auto play = _device->Call(ILiveService::StartSoloLiveAsync, Live(boss, stamina));
        Pass(time);
        _server.RunCommand("curtain");
        return _device->Call(
            ILiveService::FinishAsync,
            LiveFinishRequest{.PlayIdx = play.PlayIdx,
                              .ScoreData = {.Hp = 1000, .Score = score, .MaxCombo = 100, .PerfectCount = 100}});
    }

    EventRaidData Attack(int score, int stamina = 1)
    {
        return dynamic_cast<const EventRaidData&>(*Play(score, stamina).EventData.at(0).EventData);
    }

    // Visits the home screen, because this visit puts the rewards that are due into the present box. Returns how many
    // presents in the box are rewards for the player's rank among a boss's attackers.
    std::ptrdiff_t RankRewards()
    {
        _device->Call(IHomeService::GetHomeDataAsync, std::vector<std::int64_t>());
        const auto all = _device->Call(IPresentService::GetAllPresentsAsync).Presents;
        return std::ranges::count_if(all, [](const auto& entry) { return entry.second.Message.contains("傷害排名"); });
    }

    std::optional<TestDevice> _device;
};

TEST_F(EventRaidServiceTest, TheScoreDamagesTheBossAndRanksThePlayer)
{
    const RaidBossInfo before = Boss();
    EXPECT_EQ(before.BossId, Blades);
    EXPECT_EQ(before.Rank, 0);

    const EventRaidData attack = Attack(3000, 3);
    EXPECT_EQ(attack.Damage, 9000);
    EXPECT_EQ(attack.TargetBossInfo->Hp, before.Hp - 9000);
    EXPECT_EQ(Boss().Hp, before.Hp - 9000);
    EXPECT_GT(Boss().Rank, 0);
    EXPECT_EQ(_device->Call(IEventRaidService::GetParticipatedBossesAsync, Raid).size(), 1u);
    // A raid's score is no personal best, because decks are stronger against a boss.
    EXPECT_EQ(RecordOf(1)->ChartClearInfos.at(Chart)->SoloScore, 0);

    const auto ranking = _device->Call(IEventRaidService::GetRankingAsync, Blades, before.Number).RankingInfo;
    EXPECT_THAT(ranking.AroundMeRankings, testing::Contains(testing::Field(&Shared::Objects::EventRank::Point, 9000)));
    EXPECT_FALSE(_device->Call(IEventService::GetRankingsAsync, Raid).Find({Blades, 0}))
        << "the boss must have only one ranking";
}

TEST_F(EventRaidServiceTest, TheRankingNamesThePlayersWhoBroughtTheBossBelowAnHpLine)
{
    const int number = Boss().Number;
    const auto drawLineBelow = [this](int id) {
        EditTable<RaidBossHpBonusMaster>([&, hp = Boss().Hp - 1](auto& lines) {
            std::erase_if(lines, [](const auto& line) { return line.Id > 2; });
            lines.push_back({.Id = id, .AggregationId = Blades, .Hp = hp});
        });
    };
    const auto crossings = [&] {
        // Each element has the id of a crossed HP line, whether a resident has crossed it, and when.
        std::vector<std::tuple<int, bool, Date>> all;
        for (const auto& user : _device->Call(IEventRaidService::GetRankingAsync, Blades, number).HpBonusUsers)
            all.emplace_back(user.HpBonusId, user.Profile->Id >= Accounts::FirstResidentId, user.ReachingTime);
        return all;
    };
    drawLineBelow(1);
    EXPECT_THAT(crossings(), testing::IsEmpty());
    const Date start = _server.Clock().Now();
    for (const auto hp = Boss().Hp; Boss().Hp == hp;)
        Pass(TimeSpan::FromMinutes(10));
    const Date seen = _server.Clock().Now();

    drawLineBelow(2);
    constexpr int Ballot = 906; // an item that no live brings
    FillTable<RaidBossHpBonusDetailMaster>({{.Id = 1, .BonusId = 1, .RewardStockId = Ballot, .RewardAmount = 1},
                                            {.Id = 2, .BonusId = 2, .RewardStockId = Ballot, .RewardAmount = 7}});
    Attack(9000);
    EXPECT_EQ(RecordOf(1)->Inventory.Stocks[Ballot], 7);
    const auto all = crossings();
    ASSERT_EQ(all.size(), 2u);
    const Date reached = std::get<Date>(all[0]);
    EXPECT_EQ(all[0], std::tuple(1, true, reached));
    EXPECT_TRUE(seen.AddMinutes(-10) < reached && reached <= seen) << reached.ToString("HH:mm");
    EXPECT_FALSE(std::get<bool>(all[1]));

    _server.Clock().SetDate(start);
    EXPECT_THAT(crossings(), testing::IsEmpty())
        << "lines that were crossed while the clock was ahead must not be shown yet";
}

TEST_F(EventRaidServiceTest, ResidentsDoNotAttackTheBossDuringTheDay)
{
    const auto state = [this] {
        const RaidBossInfo boss = Boss();
        return std::pair(boss.Number, boss.Hp);
    };
    const auto evening = state();
    Pass(TimeSpan::FromHours(9.5)); // until six in the morning
    const auto morning = state();
    EXPECT_NE(morning, evening);
    Pass(TimeSpan::FromHours(12));
    EXPECT_EQ(state(), morning);
    Pass(TimeSpan::FromHours(3));
    EXPECT_NE(state(), morning);
}

TEST_F(EventRaidServiceTest, ARehearsalDoesNotDamageTheBoss)
{
    _server.RunCommand("tutorial 1 None");
    const auto hp = Boss().Hp;
    EXPECT_EQ(Play(9000, 0).EventData.size(), 1u);
    EXPECT_EQ(Boss().Hp, hp);
}

TEST_F(EventRaidServiceTest, ABeatenBossIsReportedOnceAndReplaced)
{
    const int number = Boss().Number;
    Attack(9000);
    // Within these days, the residents beat the boss.
    Pass(TimeSpan::FromDays(5));
    EXPECT_EQ(RankRewards(), 1) << "the reward must also be paid to a player who does not open the event any more";
    EXPECT_GT(Boss().Number, number);
    const int total = Attack(9000).TotalDefeatCount;
    EXPECT_GE(total, number);
    const auto beaten = [&] {
        const EventInfo info = _device->Call(IEventService::GetInfoAsync, Raid);
        const auto& raid = dynamic_cast<const EventRaidData&>(*info.EventData);
        EXPECT_EQ(raid.TotalDefeatCount, total);
        return raid.DefeatBosses;
    };
    const std::vector<RaidBossInfo> told = beaten();
    ASSERT_EQ(told.size(), 1u);
    EXPECT_EQ(told[0].Number, number);
    EXPECT_EQ(told[0].Hp, 0);
    EXPECT_TRUE(beaten().empty());
    EXPECT_EQ(RankRewards(), 1) << "rewards must be paid only once";
}

TEST_F(EventRaidServiceTest, ReturningPlayersReceiveTheRankRewardsOfPastBosses)
{
    Attack(9000);
    Pass(TimeSpan::FromDays(5)); // to the last evening of the raid
    _server.RunCommand("stamina 1 10");
    Attack(9000);
    Pass(RoundOfEvents() - TimeSpan::FromDays(5)); // to the event's next turn, which has a new StartDate
    EXPECT_EQ(RankRewards(), 2);
    EXPECT_EQ(RankRewards(), 2) << "rewards must be paid only once";
    EXPECT_EQ(Boss().Rank, 0);
}

TEST_F(EventRaidServiceTest, RankRewardsAreDelayedWhenTheBossStaysLonger)
{
    Pass(TimeSpan::FromDays(5)); // to the last evening of the raid
    Attack(9000);
    EditTable<RaidBossMaster>([](auto& bosses) {
        for (RaidBossMaster& boss : bosses) {
            boss.EndDate = boss.EndDate.AddDays(1);
            boss.Hp *= 10; // so that the residents do not beat it before its new end
        }
    });
    Pass(TimeSpan::FromHours(4));
    EXPECT_EQ(RankRewards(), 0) << "nothing must be paid yet, because the boss is still there";
    Pass(TimeSpan::FromDays(1));
    EXPECT_EQ(RankRewards(), 1);
}

TEST_F(EventRaidServiceTest, TheFirstAttacksOfADayDropMoreItems)
{
    const auto partsOf = [](const LiveResult& result) {
        int count = 0;
        for (const LiveReward& drop : result.Rewards)
            if (drop.RewardPlayType == LiveDropRewardPlayType::Event)
                count += drop.Num;
        return count;
    };
    _server.RunCommand("stamina 1 10");
    for (const int expected : {6, 4, 2, 2})
        EXPECT_EQ(partsOf(Play(100)), expected);
    EXPECT_EQ(_device->Call(IEventRaidService::GetActiveBossesAsync, Raid).TodayAttackCounts.at(Blades), 4);
    Pass(TimeSpan::FromDays(1));
    EXPECT_EQ(partsOf(Play(100, 2)), 12);
}

TEST_F(EventRaidServiceTest, EveryBossDropsEventItems)
{
    std::map<int, Date> starts;
    for (const RaidBossMaster* boss : RaidBossMaster::GetList())
        starts[boss->PrimaryKey()] = boss->StartDate;
    _server.RunCommand("stamina 1 10");
    for (const auto& [boss, start] : starts) {
        _server.RunCommand("clock " + start.AddHours(1).ToString("yyyy-MM-dd HH:mm"));
        _device = DeviceOf(1);
        EXPECT_THAT(Play(100, 1, {}, boss).Rewards,
                    testing::Contains(testing::Field(&LiveReward::RewardPlayType, LiveDropRewardPlayType::Event)))
            << "Raids.json has no parts for boss " << boss;
    }
}

TEST_F(EventRaidServiceTest, AnAttackBringsMoreExperienceThanAnOrdinaryLive)
{
    const int usual = ServerContent<LiveContent>().YieldOf(ScoreRank::D).UserExp;
    EXPECT_GT(Play(100).UserExp, usual);
    EXPECT_EQ(Play(100, 0).UserExp, usual) << "a rehearsal must bring no extra experience";
    Pass(EventMaster::Get(Raid)->ReceptionCloseDate.AddMinutes(-1) - _server.Clock().Now());
    EXPECT_GT(Play(100, 1, TimeSpan::FromMinutes(3)).UserExp, usual)
        << "an attack that ends after the raid must still bring the extra experience";
}

TEST_F(EventRaidServiceTest, ResidentsContinueTheirAttacksAfterTheClockIsCorrected)
{
    const Date now = _server.Clock().Now();
    const RaidBossInfo before = Boss();
    _server.Clock().SetDate(now.AddHours(-11));
    EXPECT_GT(Boss().Hp, before.Hp);
    _server.Clock().SetDate(now);
    EXPECT_EQ(Boss().Hp, before.Hp);

    _server.Clock().SetDate(now.AddDays(5));
    EXPECT_GT(Boss().Number, before.Number);
    _server.Clock().SetDate(now);
    const auto whole = Boss().Hp;
    Pass(TimeSpan::FromHours(6));
    EXPECT_LT(Boss().Hp, whole);
}

TEST_F(EventRaidServiceTest, ResidentsAttackDifferentlyEachTimeTheRaidReturns)
{
    const auto first = Boss().Hp;
    Pass(RoundOfEvents());
    _device = DeviceOf(1);
    EXPECT_NE(Boss().Hp, first);
}

TEST_F(EventRaidServiceTest, ABossWithoutAStartDateAppearsWithItsEvent)
{
    constexpr std::int64_t MoreThanHalfADayTakes = 100'000'000;
    EditTable<RaidBossMaster>([](auto& bosses) {
        for (RaidBossMaster& boss : bosses) {
            boss.StartDate = Date(2020, 1, 1);
            boss.Hp = MoreThanHalfADayTakes;
        }
    });
    EXPECT_EQ(Boss().Number, 1);

    // Now the event has no start date either. In the tables, 2020-01-01 stands for no start date.
    EditTable<EventMaster>([](auto& events) {
        for (EventMaster& event : events)
            event.StartDate = Date(2020, 1, 1);
    });
    EXPECT_GT(Boss().Number, 1);
    EXPECT_LE(Boss().Hp, MoreThanHalfADayTakes);
}

TEST_F(EventRaidServiceTest, ABossWhoseTableRowHasNoHpTakesNoDamage)
{
    EditTable<RaidBossMaster>([](auto& bosses) {
        for (RaidBossMaster& boss : bosses)
            boss.Hp = 0;
    });
    EXPECT_EQ(Boss().Hp, 0);
    EXPECT_EQ(Attack(9000).Damage, 0);
}

TEST_F(EventRaidServiceTest, ABossCannotBeAttackedBeforeItAppears)
{
    EXPECT_EQ(_device->StatusOf(ILiveService::StartSoloLiveAsync, Live(Shaft)), TermsNotValid);
    EXPECT_EQ(_device->StatusOf(IEventRaidService::GetActiveBossesAsync, Bingo), BadRequest);
    EXPECT_EQ(_device->StatusOf(IEventRaidService::GetRankingAsync, Blades, 999), BadRequest);
}

} // namespace
} // namespace Server
