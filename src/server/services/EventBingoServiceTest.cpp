#include "master/events/EventMaster.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"
#include "server/testing/ServiceTest.h"
#include "shared/api/IEventBingoService.h"
#include "shared/api/ILiveService.h"
#include "shared/services/EventRecords.h"

namespace Server {
namespace {

using namespace Shared::Services;
using enum ApiStatusCode;

using EventBingoServiceTest = ServiceTest;

TEST_F(EventBingoServiceTest, OnlyACardWithALineCanBeGivenUpAndOnlyWhileItsEventRuns)
{
    constexpr int Bingo = 2, Raid = 40;
    Pass(EventMaster::Get(Bingo)->StartDate.AddDays(1) - StartTime);
    auto player = NewPlayer();
    EXPECT_EQ(player.StatusOf(IEventBingoService::GetBingoCardAsync, Raid), BadRequest);

    _server.RunCommand("bingo 1 2 4");
    EXPECT_EQ(player.StatusOf(IEventBingoService::UpdateBingoCardAsync, Bingo), BadRequest);
    _server.RunCommand("bingo 1 2 5");
    EXPECT_EQ(player.Call(IEventBingoService::UpdateBingoCardAsync, Bingo).CardNumber, 2);
    EXPECT_EQ(player.Call(IEventBingoService::GetBingoCardAsync, Bingo).CardNumber, 2);

    Pass(TimeSpan::FromDays(-2));
    EXPECT_EQ(player.StatusOf(IEventBingoService::GetBingoCardAsync, Bingo), TermsNotValid);
}

TEST_F(EventBingoServiceTest, PointsOfALiveDrawBallsThatOpenCellsAndPay)
{
    constexpr int Bingo = 2, Chart = 1100011;
    FillTable<ChartNoteCountMaster>({{.ChartId = Chart, .Count = 100}});
    Pass(EventMaster::Get(Bingo)->StartDate.AddDays(1) - StartTime);
    auto player = NewPlayer();
    BingoModel card = player.Call(IEventBingoService::GetBingoCardAsync, Bingo);

    int balls = 0;
    int hits = 0;
    int rewards = 0;
    for (int live = 0; live < 10; ++live) {
        _server.RunCommand("stamina 1 5");
        const auto play =
            player.Call(ILiveService::StartSoloLiveAsync, {.ChartIds = {Chart}, .VoltageUseCount = 5, .DeckId = 1});
        _server.RunCommand("curtain");
        const LiveResult result = player.Call(
            ILiveService::FinishAsync,
            {.PlayIdx = play.PlayIdx, .ScoreData = {.Hp = 1000, .Score = 9000, .MaxCombo = 100, .PerfectCount = 100}});
        const auto& data = dynamic_cast<const EventBingoData&>(*result.EventData.at(0).EventData);
        EXPECT_EQ(data.BingoModel.Numbers, card.Numbers); // as it was before the draw
        if (!data.Lottery)
            continue;
        balls += static_cast<int>(data.Lottery->BallNumbers.size());
        for (const std::uint8_t ball : data.Lottery->BallNumbers)
            hits += static_cast<int>(std::ranges::count(card.Numbers, ball));
        for (const auto& [id, count] : data.Lottery->Rewards)
            rewards += count;
        const BingoModel after = player.Call(IEventBingoService::GetBingoCardAsync, Bingo);
        if (after.CardNumber != card.CardNumber)
            break;
        card = after;
        EXPECT_EQ(card.RemainingBingoBallNum, 75 - balls);
        EXPECT_EQ(std::ranges::count(card.Numbers, 0), hits);
    }
    EXPECT_GT(balls, 10);
    EXPECT_GE(rewards, hits);
}

} // namespace
} // namespace Server
