#include "master/events/BingoMasters.h"
#include "master/events/EventMaster.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"
#include "server/testing/ServiceTest.h"
#include "shared/api/IEventBingoService.h"
#include "shared/api/ILiveService.h"
#include "shared/logic/EventBingo.h"
#include "shared/services/EventRecords.h"

namespace Server {
namespace {

using namespace Shared::Services;
using enum ApiStatusCode;

using EventBingoServiceTest = ServiceTest;

TEST_F(EventBingoServiceTest, OnlyBingoCardsWithALineCanBeReplaced)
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

TEST_F(EventBingoServiceTest, PlayingLivesBringsBingoBallsAndTheirRewards)
{
    constexpr int Bingo = 2, Points = 20, Price = 30, Chart = 1100011;
    EditTable<BingoCardMaster>([](auto& cards) { cards.front().LotNumberNeedPoint = Price; });
    FillTable<ChartNoteCountMaster>({{.ChartId = Chart, .Count = 100}});
    Pass(EventMaster::Get(Bingo)->StartDate.AddDays(1) - StartTime);
    auto player = NewPlayer();
    BingoModel card = player.Call(IEventBingoService::GetBingoCardAsync, Bingo);

    int balls = 0;
    int hits = 0;
    OrderedMap<int, int> rewards;
    for (int live = 0; live < 10; ++live) {
        _server.RunCommand("stamina 1 5");
        const auto play =
            player.Call(ILiveService::StartSoloLiveAsync, {.ChartIds = {Chart}, .VoltageUseCount = 5, .DeckId = 1});
        _server.RunCommand("curtain");
        const LiveResult result = player.Call(
            ILiveService::FinishAsync,
            {.PlayIdx = play.PlayIdx, .ScoreData = {.Hp = 1000, .Score = 9000, .MaxCombo = 100, .PerfectCount = 100}});
        const auto& data = dynamic_cast<const EventBingoData&>(*result.EventData.at(0).EventData);
        EXPECT_EQ(data.BingoModel.Numbers, card.Numbers); // the reply has the card as it was before the draw
        if (!data.Lottery)
            continue;
        balls += static_cast<int>(data.Lottery->BallNumbers.size());
        EXPECT_EQ(data.Ranks.at({Points, 0}).Point, balls * Price + data.BingoModel.RestPoint);
        for (const std::uint8_t ball : data.Lottery->BallNumbers)
            hits += static_cast<int>(std::ranges::count(card.Numbers, ball));
        for (const auto& [id, count] : data.Lottery->Rewards)
            rewards[id] += count;
        const BingoModel after = player.Call(IEventBingoService::GetBingoCardAsync, Bingo);
        if (after.CardNumber != card.CardNumber)
            break;
        card = after;
        EXPECT_EQ(card.RemainingBingoBallNum, 75 - balls);
        EXPECT_EQ(std::ranges::count(card.Numbers, 0), hits);
        int paid = 0;
        for (const auto& [id, count] : rewards) {
            EXPECT_EQ(card.GotRewards.at(id), count);
            paid += count;
        }
        const auto lines = Shared::Logic::EventBingo::CheckBingo(card.Numbers).Bingo.size();
        EXPECT_EQ(paid, hits + static_cast<int>(lines));
    }
    EXPECT_GT(balls, 10);
}

} // namespace
} // namespace Server
