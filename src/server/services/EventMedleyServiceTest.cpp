#include "master/events/EventBonusMasters.h"
#include "master/events/EventMaster.h"
#include "master/items/StockMaster.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"
#include "server/testing/ServiceTest.h"
#include "shared/api/IEventMedleyService.h"
#include "shared/api/IEventService.h"
#include "shared/api/ILiveService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using enum ApiStatusCode;

using EventMedleyServiceTest = ServiceTest;

// The easiest charts of the set list's songs.
std::vector<int> ChartsOf(int setlist)
{
    std::vector<int> ids;
    for (const int musicId : EventMedleySetlistMaster::Get(setlist)->MusicIds)
        ids.push_back(ChartMaster::FirstOrDefault([=](const ChartMaster* chart) {
                          return chart->MusicPrimaryKey == musicId && chart->Difficulty == ChartDifficulty::Easy;
                      })->Id);
    return ids;
}

TEST_F(EventMedleyServiceTest, RehearsalsDoNotCountForTheRanking)
{
    constexpr int Event = 1, FirstSetlist = 11, SecondSetlist = 12;
    const std::vector<int> charts = ChartsOf(FirstSetlist);
    std::vector<ChartNoteCountMaster> counts;
    for (const int id : charts)
        for (const auto section :
             {ChartSectionType::Full, ChartSectionType::Begin, ChartSectionType::Middle, ChartSectionType::End})
            counts.push_back({.ChartId = id, .Section = section, .Count = 50});
    FillTable(counts);

    Pass(EventMaster::Get(Event)->StartDate.AddDays(1) - StartTime);
    auto player = NewPlayer();
    player.Call(IEventService::GetInfoAsync, Event); // the first visit gives the first tickets
    const LiveStartRequest request{.ChartIds = charts,
                                   .DeckId = 1,
                                   .BoostUseCount = EventMaster::Get(Event)->StockAmountPerUse,
                                   .EventAggregationId = FirstSetlist};
    // The event may offer a song that is not released yet. Outside the event, nobody can play that song.
    EditTable<MusicMaster>([&](auto& songs) {
        std::ranges::find(songs, ChartMaster::Get(charts.back())->MusicPrimaryKey, &MusicMaster::Id)->StartDate =
            EventMaster::Get(Event)->EndDate;
    });
    const LiveStartRequest elsewhere{.ChartIds = charts, .DeckId = 1};
    EXPECT_EQ(player.StatusOf(ILiveService::StartSoloLiveAsync, elsewhere), TermsNotValid);
    const auto play = [&](const LiveStartRequest& live, int score) {
        const auto start = player.Call(ILiveService::StartSoloLiveAsync, live);
        _server.RunCommand("curtain");
        player.Call(ILiveService::FinishAsync,
                    {.PlayIdx = start.PlayIdx,
                     .ScoreData = {.Hp = 1000, .Score = score, .MaxCombo = 100, .PerfectCount = 100}});
    };
    play(request, 9000);
    _server.RunCommand("tutorial 1 None");
    LiveStartRequest rehearsal = request;
    rehearsal.BoostUseCount = 0;
    play(rehearsal, 9500);

    const SetlistRankingData rankings = player.Call(IEventMedleyService::GetSetlistRankingsAsync, Event);
    EXPECT_GT(rankings.EventPoint, 0);
    EXPECT_EQ(rankings.Ranks.at(FirstSetlist).Point, 9000);
    EXPECT_EQ(rankings.Ranks.Find(SecondSetlist), nullptr);

    LiveStartRequest wrong = request;
    std::ranges::reverse(wrong.ChartIds);
    EXPECT_EQ(player.StatusOf(ILiveService::StartSoloLiveAsync, wrong), BadRequest);
    wrong = request;
    wrong.EventAggregationId = SecondSetlist; // requires 3000 event points
    EXPECT_EQ(player.StatusOf(ILiveService::StartSoloLiveAsync, wrong), ConditionNotSatisfied);
}

} // namespace
} // namespace Server
