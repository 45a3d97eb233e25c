#include "master/events/EventMaster.h"
#include "master/items/StockMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMixMaster.h"
#include "master/quests/QuestMaster.h"
#include "master/testing/FillTable.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/api/IHomeService.h"
#include "shared/api/IQuestService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using testing::ElementsAre;
using testing::Pair;

constexpr int RecoveryItem = 905;

// Uses a map with five blocks, of which two more are unlocked each day. To clear a block, the player only has to keep
// some life until the end of the song. Clearing a block brings 100 coins the first time, and 1 coin each further time.
class QuestServiceTest : public OnePlayerTest {
protected:
    QuestServiceTest()
    {
        FillTable<QuestMapMaster>({{.Id = 1,
                                    .StartDate = StartTime.AddHours(-6),
                                    .EndDate = StartTime.AddDays(30),
                                    .MaxPlayableCount = 2,
                                    .RecoveryStockId = RecoveryItem,
                                    .RecoveryStockAmount = 3}});
        EditTable<RewardMaster>([](auto& rewards) {
            rewards.push_back(Coins(First, 100));
            rewards.push_back(Coins(Again, 1));
        });
        std::vector<QuestBlockMaster> blocks;
        for (int order = 1; order <= 5; ++order)
            blocks.push_back({.Id = order,
                              .MapPrimaryKey = 1,
                              .Order = order,
                              .ChartPrimaryKey = Chart,
                              .DeckId = 1,
                              .ConditionType = QuestConditionType::Hp,
                              .ConditionValue = 1,
                              .DeckPower = 100'000,
                              .FirstRewardsPrimaryKey = {First},
                              .LoopRewardsPrimaryKey = {Again}});
        FillTable(blocks);
        FillTable<ChartNoteCountMaster>({{.ChartId = Chart, .Count = 100}});
    }

    static RewardMaster Coins(int id, int amount)
    {
        return {.Id = id, .Category = RewardCategory::Stock, .RewardId = StockMaster::CoinId, .Amount = amount};
    }

    LiveResult PlayThrough(int block, int hp = 1000)
    {
        return Finish(_device.Call(IQuestService::StartAsync2, block, false), hp);
    }

    LiveResult Finish(std::int64_t playId, int hp = 1000)
    {
        _server.RunCommand("curtain");
        return _device.Call(
            IQuestService::FinishAsync,
            LiveFinishRequest{.PlayIdx = playId,
                              .ScoreData = {.Hp = hp, .Score = 9000, .MaxCombo = 100, .PerfectCount = 100}});
    }

    // Returns how many plays are left today, and the number of the last cleared block.
    std::pair<int, int> Standing()
    {
        const QuestMapStatus status = _device.Call(IQuestService::GetStatusAsync).at(0);
        return {status.PlayableCount, status.ClearedOrder};
    }

    int CoinCount()
    {
        return RecordOf(1)->Inventory.Stocks.Find(StockMaster::CoinId)
                   ? RecordOf(1)->Inventory.Stocks.at(StockMaster::CoinId)
                   : 0;
    }

    static constexpr int Chart = 1100011;
    static constexpr int First = 2'000'000'001;
    static constexpr int Again = 2'000'000'002;
};

TEST_F(QuestServiceTest, ABlockPaysItsFullRewardOnlyOnce)
{
    constexpr int FirstLive = 1101;
    SetGoal(FirstLive, {1});
    FillTable<EventMaster>({}); // without events, which would also bring coins
    EXPECT_EQ(Standing(), std::pair(2, 0));
    const int coins = CoinCount();
    const LiveResult result = PlayThrough(1);
    EXPECT_THAT(_device.LastReplyHeader.ClearedMissions, testing::Contains(FirstLive));
    EXPECT_EQ(result.ClearInfo, nullptr); // a live with a lent deck does not change the player's best results
    EXPECT_THAT(result.Inventory->Stocks, testing::Contains(Pair(StockMaster::CoinId, coins + 100)));
    EXPECT_EQ(Standing(), std::pair(1, 1));

    PlayThrough(1);
    EXPECT_EQ(CoinCount(), coins + 101);
    EXPECT_EQ(Standing(), std::pair(0, 1));
}

TEST_F(QuestServiceTest, AQuestThatPlaysPartOfASongCanFinishWhenThatPartEnds)
{
    EditTable<QuestBlockMaster>([](auto& blocks) { blocks.at(0).ChartSection = ChartSectionType::Middle; });
    const auto* stretch = MusicMixMaster::Get({ChartMaster::Get(Chart)->MusicPrimaryKey, ChartSectionType::Middle});
    const auto half = TimeSpan::FromSeconds((stretch->EndTime - stretch->StartTime) / 2);
    const LiveFinishRequest request{.PlayIdx = _device.Call(IQuestService::StartAsync2, 1, false),
                                    .ScoreData = {.Hp = 1000, .Score = 900, .MaxCombo = 10, .PerfectCount = 10}};
    Pass(half);
    EXPECT_EQ(_device.StatusOf(IQuestService::FinishAsync, request), ApiStatusCode::ConditionNotSatisfied);
    Pass(half);
    EXPECT_EQ(_device.StatusOf(IQuestService::FinishAsync, request), TestDevice::Accepted);
}

TEST_F(QuestServiceTest, TheHomeScreenCountsMapsWithPlaysLeftToday)
{
    const auto count = [this] {
        return _device.Call(IHomeService::GetHomeDataAsync, {}).Notifications.at(HomeNotificationType::Quest);
    };
    EXPECT_EQ(count(), 1);
    PlayThrough(1);
    PlayThrough(2);
    EXPECT_EQ(count(), 0);
}

TEST_F(QuestServiceTest, AFailedBlockChangesNeitherProgressNorCoins)
{
    const int coins = CoinCount();
    PlayThrough(1, 0);
    EXPECT_EQ(Standing(), std::pair(2, 0));
    EXPECT_EQ(CoinCount(), coins);
}

TEST_F(QuestServiceTest, BlocksOpenInOrderWithinTheDailyLimit)
{
    const auto start = [this](int block) { return _device.StatusOf(IQuestService::StartAsync2, block, false); };
    EXPECT_EQ(start(2), ApiStatusCode::ConditionNotSatisfied);
    EXPECT_EQ(start(99), ApiStatusCode::BadRequest);
    PlayThrough(1);
    PlayThrough(2);
    EXPECT_EQ(start(1), ApiStatusCode::LimitExceed);
    EXPECT_EQ(start(3), ApiStatusCode::ConditionNotSatisfied);

    Pass(TimeSpan::FromDays(1));
    EXPECT_EQ(Standing(), std::pair(2, 2));
    EXPECT_EQ(start(3), TestDevice::Accepted);

    Pass(TimeSpan::FromDays(30));
    EXPECT_EQ(start(1), ApiStatusCode::TermsNotValid);
    EXPECT_EQ(Standing(), std::pair(2, 2)); // a map's status is still sent for some days after its end
}

TEST_F(QuestServiceTest, APlayStartedYesterdayDoesNotReduceTodaysPlays)
{
    Pass(TimeSpan::FromHours(17.5));
    _server.RunCommand("give 1 Stock 905 3");
    PlayThrough(1);
    PlayThrough(1);
    _device.Call(IQuestService::RecoveryAsync, 1);
    const auto start = [this] { return _device.Call(IQuestService::StartAsync2, 1, false); };
    const std::vector<std::int64_t> plays{start(), start()};
    Pass(TimeSpan::FromHours(1));
    Finish(plays[0]);
    EXPECT_EQ(Standing(), std::pair(2, 1));
    Finish(plays[1]);
    EXPECT_EQ(Standing(), std::pair(1, 1))
        << "yesterday there was only one play left, so the second one must count for today";
}

TEST_F(QuestServiceTest, EachRecoveryRestoresOneOfTheDaysUsedPlays)
{
    const auto recover = [this] { return _device.StatusOf(IQuestService::RecoveryAsync, 1); };
    _server.RunCommand("give 1 Stock 905 5");
    EXPECT_EQ(recover(), ApiStatusCode::LimitExceed);
    PlayThrough(1);
    PlayThrough(1);
    const int items = RecordOf(1)->Inventory.Stocks.at(RecoveryItem);
    EXPECT_THAT(_device.Call(IQuestService::RecoveryAsync, 1), ElementsAre(Pair(RecoveryItem, items - 3)));
    EXPECT_EQ(Standing(), std::pair(1, 1));
    PlayThrough(2);
    while (RecordOf(1)->Inventory.Stocks.at(RecoveryItem) >= 3) {
        EXPECT_EQ(recover(), TestDevice::Accepted);
        PlayThrough(1);
    }
    EXPECT_EQ(recover(), ApiStatusCode::StockNotEnough);
}

} // namespace
} // namespace Server
