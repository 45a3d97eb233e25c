#include "live/result/testing/LiveResultTest.h"

#include "engine/widgets/FindWidget.h"
#include "features/medley/DJBoothLive.h"
#include "live/rules/LiveModel.h"
#include "live/start/LiveStartInfo.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
#include "net/ApiClient.h"
#include "shared/api/ILiveService.h"

using Shared::Logic::Evaluation;

const ChartMaster* LiveResultTest::AnyChart(int index)
{
    const auto charts = ChartMaster::Where([](const ChartMaster* chart) {
        const MusicMaster* music = chart->Music();
        return chart->Difficulty == ChartDifficulty::Easy && !music->IsHidden && !music->IsLesson()
               && music->IsValidTerm() && Player::IsOwnedMusic(music);
    });
    return charts.at(index);
}

LiveResultTest::PlayedLive LiveResultTest::Play(const Playing& playing)
{
    const auto start = std::make_shared<LiveStartInfo>();
    if (playing.Booth) {
        const auto booth = std::make_shared<DJBoothLive>();
        booth->DJBoothData = *playing.Booth;
        booth->DJBoothOwnerProfile = Player::Data->Profile;
        start->Kind = booth;
    }
    for (const ChartMaster* chart : playing.Charts)
        start->Charts.push_back(std::make_shared<ChartModel>(chart, Player::FindClearInfo(chart->Id)));
    start->DeckId = Player::Data->MainDeckId;
    start->VoltageUseCount = playing.Stamina;
    start->IsRehearsal = playing.Stamina == 0;

    const auto model = std::make_shared<LiveModel>(*start, std::vector{LiveSkillModel(start->GetMainCards().front())},
                                                   LivePasses{.HasLivePass = playing.HasLivePass});
    model->LogId =
        Await(ApiClient::Create<Shared::Services::ILiveService>().StartSoloLiveAsync(start->ToRequest())).PlayIdx;
    _server.Command("curtain");
    for (int note = 0; note < model->TotalNoteCount(); ++note) {
        if (note < playing.Greats)
            model->AddScore({.RemainingTime = 0.06f}, Evaluation::Great, 1, false);
        else
            model->AddScore(
                {}, note < model->TotalNoteCount() - playing.Misses ? Evaluation::Perfect : Evaluation::Miss, 1, false);
    }
    return {start, model};
}

Task<std::shared_ptr<LiveResultData>> LiveResultTest::FinishAsync(PlayedLive live)
{
    const auto data = co_await LiveResultData::CreateAsync(
        live.Start, live.Model, nullptr, {.PlayIdx = live.Model->LogId, .ScoreData = live.Model->ToScoreData()});
    // Removes the event that happens to run on the day of the test. Tests that need events add them themselves.
    data->LiveResult.EventData.clear();
    co_return data;
}

std::vector<std::string> LiveResultTest::WatchUntil(std::string_view widget)
{
    const auto closeButton = [] { return FindWidget("關閉") ? "關閉" : FindWidget("OK") ? "OK" : nullptr; };
    std::vector<std::string> popups;
    for (;;) {
        StepUntil([&] { return FindWidget(widget) || closeButton(); });
        if (!closeButton())
            return popups;
        popups.push_back(TextOf("window"));
        Press(closeButton());
    }
}
