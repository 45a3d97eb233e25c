#include "master/music/ChartMaster.h"
#include "master/quests/TowerMaster.h"
#include "master/testing/FillTable.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/api/IHomeService.h"
#include "shared/api/ITowerService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using testing::ElementsAre;
using testing::Pair;
using enum ApiStatusCode;

// The first tower has two floors, each with a target of 8000 points and a reward of 100 tickets. The second tower
// admits no cards.
class TowerServiceTest : public OnePlayerTest {
protected:
    TowerServiceTest()
    {
        std::vector<TowerMaster> towers(2);
        for (int id = 1; TowerMaster & tower : towers) {
            tower.Id = id++;
            tower.StartDate = StartTime;
            tower.EndDate = StartTime.AddDays(30);
        }
        towers.back().AvailableAttributeIds = {99};
        FillTable(towers);
        EditTable<RewardMaster>([](auto& rewards) {
            rewards.push_back({.Id = Reward, .Category = RewardCategory::Stock, .RewardId = Ticket, .Amount = 100});
        });
        std::vector<TowerStageMaster> floors;
        for (const int order : {1, 2})
            floors.push_back({.TowerPrimaryKey = 1,
                              .Order = order,
                              .MusicsPrimaryKey = {ChartMaster::Get(Chart)->MusicPrimaryKey},
                              .TargetScore = 8000,
                              .RewardsPrimaryKey = {Reward}});
        FillTable(floors);
        FillTable<ChartNoteCountMaster>({{.ChartId = Chart, .Count = 100}});
        _card = RecordOf(1)->Inventory.Cards.begin()->first;
    }

    TowerStartRequest Floor(int order)
    {
        return {.TowerId = 1, .Order = order, .ChartId = Chart, .CardIds = {0, _card}};
    }

    // Plays the floor, and returns how many tickets it has brought.
    int Play(int order, int score)
    {
        const int before = TicketCount();
        const std::int64_t playId = _device.Call(ITowerService::StartAsync, Floor(order));
        _server.RunCommand("curtain");
        _device.Call(
            ITowerService::FinishAsync2,
            LiveFinishRequest{.PlayIdx = playId,
                              .ScoreData = {.Hp = 1000, .Score = score, .MaxCombo = 100, .PerfectCount = 100}});
        return TicketCount() - before;
    }

    int TicketCount()
    {
        const auto record = RecordOf(1);
        const int* tickets = record->Inventory.Stocks.Find(Ticket);
        return tickets ? *tickets : 0;
    }

    static constexpr int Chart = 1100011;
    static constexpr int Ticket = 905;
    static constexpr int Reward = 2'000'000'001;
    int _card = 0;
};

TEST_F(TowerServiceTest, ClearingAFloorOpensTheNextFloor)
{
    EXPECT_THAT(_device.Call(ITowerService::GetStatusAsync), ElementsAre(Pair(1, 0), Pair(2, 0)));
    EXPECT_EQ(_device.StatusOf(ITowerService::StartAsync, Floor(2)), ConditionNotSatisfied);

    constexpr int FirstLive = 1101;
    SetGoal(FirstLive, {1});
    EXPECT_EQ(Play(1, 7999), 0);
    EXPECT_THAT(_device.LastReplyHeader.ClearedMissions, testing::Contains(FirstLive));
    EXPECT_EQ(_device.StatusOf(ITowerService::StartAsync, Floor(2)), ConditionNotSatisfied);
    EXPECT_EQ(Play(1, 9000), 100);
    EXPECT_EQ(Play(1, 8500), 0);
    EXPECT_THAT(_device.Call(ITowerService::GetHighScoresAsync, 1), ElementsAre(Pair(1, 9000)));
    EXPECT_THAT(_device.Call(ITowerService::GetStatusAsync), ElementsAre(Pair(1, 1), Pair(2, 0)));

    EXPECT_EQ(Play(2, 8000), 100);
    EXPECT_THAT(_device.Call(ITowerService::GetStatusAsync), ElementsAre(Pair(1, 2), Pair(2, 0)));

    // A tower's score is no personal best for the chart, because up to sixteen cards take part.
    const auto results = RecordOf(1)->ChartClearInfos.at(Chart);
    EXPECT_EQ(results->Score, 0);
    EXPECT_EQ(results->MaxCombo, 100);
}

TEST_F(TowerServiceTest, ADeckAcceptsOnlyOwnedAndAdmittedCards)
{
    const auto modify = [this](int tower, std::vector<int> cards) {
        return _device.StatusOf(ITowerService::ModifyDeckContentAsync, tower, cards);
    };
    EXPECT_EQ(modify(1, {0, _card}), TestDevice::Accepted);
    EXPECT_EQ(modify(1, {_card, _card}), BadRequest);
    EXPECT_EQ(modify(1, std::vector<int>(17)), BadRequest);
    EXPECT_EQ(modify(1, {987654321}), ConditionNotSatisfied);
    EXPECT_EQ(modify(2, {_card}), ConditionNotSatisfied);
    EXPECT_EQ(modify(3, {}), BadRequest);
    EXPECT_THAT(_device.Call(ITowerService::GetDeckContentAsync, 1), ElementsAre(0, _card));
    EXPECT_THAT(_device.Call(ITowerService::GetDeckContentAsync, 2), ElementsAre());

    TowerStartRequest empty = Floor(1);
    empty.CardIds = {0};
    EXPECT_EQ(_device.StatusOf(ITowerService::StartAsync, empty), MainDeckSettingNotCorrect);
    TowerStartRequest foreign = Floor(1);
    foreign.ChartId = 1400011;
    EXPECT_EQ(_device.StatusOf(ITowerService::StartAsync, foreign), BadRequest);
    Pass(TimeSpan::FromDays(31));
    EXPECT_EQ(_device.StatusOf(ITowerService::StartAsync, Floor(1)), TermsNotValid);
}

TEST_F(TowerServiceTest, ChangingTheTargetScoreBringsNoSecondReward)
{
    const auto ask = [](int score) {
        EditTable<TowerStageMaster>([score](auto& floors) {
            for (TowerStageMaster& floor : floors)
                floor.TargetScore = score;
        });
    };
    const auto presents = [this] {
        return _device.Call(IHomeService::GetHomeDataAsync, {}).Notifications.at(HomeNotificationType::Present);
    };
    const int before = presents();
    EXPECT_EQ(Play(1, 8000), 100);
    EXPECT_EQ(Play(2, 7000), 0);
    ask(9000);
    EXPECT_EQ(Play(1, 9000), 0);
    ask(6000);
    EXPECT_EQ(presents(), before + 1)
        << "with the lower target, the second floor is reached, so its reward must be paid";
    EXPECT_EQ(Play(2, 8000), 0);
}

TEST_F(TowerServiceTest, AClearedFloorStaysOpenWhenTargetScoresRise)
{
    Play(1, 8000);
    Play(2, 9000);
    for (const auto& [target, status] : {std::pair{9000, TestDevice::Accepted}, {9001, ConditionNotSatisfied}}) {
        EditTable<TowerStageMaster>([target](auto& floors) {
            for (TowerStageMaster& floor : floors)
                floor.TargetScore = target;
        });
        EXPECT_EQ(_device.StatusOf(ITowerService::StartAsync, Floor(1)), TestDevice::Accepted) << target;
        EXPECT_EQ(_device.StatusOf(ITowerService::StartAsync, Floor(2)), status) << target;
    }
}

TEST_F(TowerServiceTest, AFloorOpensWhenItsSongIsReleased)
{
    EditTable<MusicMaster>([](auto& songs) {
        std::ranges::find(songs, ChartMaster::Get(Chart)->MusicPrimaryKey, &MusicMaster::Id)->StartDate =
            StartTime.AddHours(18);
    });
    EXPECT_EQ(_device.StatusOf(ITowerService::StartAsync, Floor(1)), TermsNotValid);
    Pass(TimeSpan::FromHours(18));
    EXPECT_EQ(_device.StatusOf(ITowerService::StartAsync, Floor(1)), TestDevice::Accepted);
}

} // namespace
} // namespace Server
