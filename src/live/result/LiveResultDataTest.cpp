#include "live/result/LiveResultData.h"

#include "core/Serializer.h"
#include "engine/net/RpcError.h"
#include "live/result/testing/LiveResultTest.h"
#include "live/rules/LiveModel.h"
#include "live/start/LiveStartInfo.h"
#include "master/events/EventMaster.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"

using namespace Shared::Objects;

namespace {

using LiveResultDataTest = LiveResultTest;

TEST_F(LiveResultDataTest, TheResultKeepsThePreviousBestForComparison)
{
    const auto first = Finish({.Misses = 5});
    EXPECT_EQ(first->PrevTotalRating, 0);
    EXPECT_EQ(first->PrevClearRank, ClearRank::NotClear);
    const int firstRating = Player::Data->Profile->HighScoreRating.value();

    const auto second = Finish({.Stamina = 2});
    EXPECT_EQ(second->PrevClearRank, ClearRank::Normal);
    EXPECT_EQ(second->PrevTotalRating, firstRating);
    EXPECT_EQ(second->PrevMusicRating, firstRating);
    EXPECT_EQ(second->LiveModel->FirstChart()->ClearInfo->SoloScore, first->LiveModel->Score());
    EXPECT_EQ(Player::FindClearInfo(AnyChart()->Id)->SoloScore, second->LiveModel->Score());
    EXPECT_EQ(Player::Data->Voltage.GetCurrentValue(), second->LiveResult.Voltage->GetCurrentValue());
}

TEST_F(LiveResultDataTest, IfALiveHoldsAnOldBestScoreItsResultHasTheCurrentOne)
{
    const int best = Finish({})->LiveModel->Score();
    const PlayedLive live = Play({.Misses = 5});
    live.Model->FirstChart()->ClearInfo = std::make_shared<ClearInfo>();
    EXPECT_EQ(Await(FinishAsync(live))->LiveModel->FirstChart()->ClearInfo->SoloScore, best);
}

TEST_F(LiveResultDataTest, AMedleyAddsAClearToEachChartButKeepsTheirBestScores)
{
    const int best = Finish({})->LiveModel->Score();
    const auto medley = Finish({.Charts = {AnyChart(0), AnyChart(1)}});
    EXPECT_EQ(medley->PrevClearRank, ClearRank::NotClear);
    EXPECT_EQ(medley->LiveModel->FirstChart()->ClearInfo->ClearCount, 1);
    EXPECT_EQ(Player::FindClearInfo(AnyChart(0)->Id)->ClearCount, 2);
    EXPECT_EQ(Player::FindClearInfo(AnyChart(0)->Id)->SoloScore, best);
    EXPECT_EQ(Player::FindClearInfo(AnyChart(1)->Id)->ClearCount, 1);
}

TEST_F(LiveResultDataTest, ARetryAfterALostReplyDoesNotCountTheClearTwice)
{
    const PlayedLive live = Play({});
    _server.Command("drop ILiveService/FinishAsync after");
    const auto finishing = FinishAsync(live);
    StepUntil([&] { return !finishing.IsRunning() || Shows("重試"); });
    if (finishing.IsRunning())
        Press("重試");
    EXPECT_EQ(Await(finishing)->LiveResult.ClearInfo->ClearCount, 1);
    Await(Player::InitializeAsync());
    EXPECT_EQ(Player::FindClearInfo(AnyChart()->Id)->ClearCount, 1);
}

TEST_F(LiveResultDataTest, ThePlayerGoesHomeIfTheEventHasEnded)
{
    Open("StockList");
    const PlayedLive live = Play({});
    _server.Command("fail ILiveService/FinishAsync 124");
    const auto finishing = FinishAsync(live);
    Acknowledge("活動已結束。");
    EXPECT_THROW(Await(finishing), RpcError);
    AwaitScreen("Home");
    EXPECT_FALSE(Player::FindClearInfo(AnyChart()->Id));
}

TEST_F(LiveResultDataTest, ResultsOfAnUnknownEventAreLeftOut)
{
    const auto countEvents = [this] {
        const PlayedLive live = Play({});
        const auto data = Await(LiveResultData::CreateAsync(
            live.Start, live.Model, nullptr, {.PlayIdx = live.Model->LogId, .ScoreData = live.Model->ToScoreData()}));
        return data->LiveResult.EventData.size();
    };
    EXPECT_EQ(countEvents(), 1u);
    FillTable<EventMaster>({});
    EXPECT_EQ(countEvents(), 0u);
}

TEST_F(LiveResultDataTest, ALiveThatTheServerNeverStartedGetsSampleResults)
{
    const PlayedLive live = Play({});
    live.Model->LogId = 0;
    const Bytes before = Serialize(*Player::Data);
    _server.TakeCalls();
    EXPECT_EQ(Await(FinishAsync(live))->LiveResult.Rewards.size(), 3u);
    EXPECT_EQ(Serialize(*Player::Data), before);
    EXPECT_THAT(_server.TakeCalls(), testing::IsEmpty());
}

} // namespace
