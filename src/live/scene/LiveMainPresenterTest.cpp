#include "live/scene/LiveMainPresenter.h"

#include "assets/downloads/FileDownloader.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/testing/LocalResources.h"
#include "core/Places.h"
#include "debug/robot/Robot.h"
#include "engine/app/Screen.h"
#include "engine/audio/CueSheets.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/scene/Scenes.h"
#include "features/events/common/EventStarter.h"
#include "features/events/medley/EventMedleyLive.h"
#include "features/options/AssistOption.h"
#include "framework/appbase/Option.h"
#include "framework/input/InputBlockController.h"
#include "live/modes/SingleLivePresenter.h"
#include "live/notes/NoteManager.h"
#include "live/scene/LiveLessonManager.h"
#include "live/scene/SkillManager.h"
#include "live/sound/SoundManager.h"
#include "live/testing/LiveTest.h"
#include "master/cards/SkillMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/EventMaster.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"
#include "shared/resources/testing/TestResources.h"
#include "ui/screen/ScreenTapEffectController.h"

namespace {

using Shared::Objects::ClearRank;
using testing::ElementsAre;
using testing::Gt;

class LiveMainPresenterTest : public LiveTest {
protected:
    using LiveTest::LiveTest;

    // Returns the player's best result on the chart, as stored on the server.
    Shared::Objects::ClearInfo StoredResult(int chartId)
    {
        Await(Player::InitializeAsync());
        return *Player::Data->ChartClearInfos.at(chartId);
    }

    void ExpectPerfectPlay(int chartId, Robot::Hands hands)
    {
        const Robot robot({hands});
        Start(Prepare({chartId}));
        PlayToTheEnd();
        EXPECT_THAT(_model->EvaluationCounts(), ElementsAre(0, _model->TotalNoteCount(), 0, 0, 0, 0));
        EXPECT_LE(robot.MostThumbs(), 2u);
        EXPECT_EQ(StoredResult(chartId).ClearRank, ClearRank::PerfectFullCombo);
        EXPECT_EQ(StoredResult(chartId).Score, _model->Score());
    }

    void ExpectStartFails(std::shared_ptr<LiveStartInfo> info, std::string_view message)
    {
        Open("Home");
        const auto initialize = [info](Ref<SingleLivePresenter> screen) { return screen->InitializeAsync(info); };
        EXPECT_ANY_THROW(Await(SceneManager::LoadSceneAsync<SingleLivePresenter>(initialize)));
        StepUntil([message] { return Shows(message); });
        Press("OK");
        StepSeconds(1);
        AwaitScreen("Home");
        EXPECT_FALSE(ScreenTapEffectController::Disabled);
        ExpectServerAgrees();
    }
};

TEST_F(LiveMainPresenterTest, TheLessonCanBePlayedPerfectly)
{
    ExpectPerfectPlay(LessonEasy, Robot::Hands::Touch);
}

TEST_F(LiveMainPresenterTest, AMirroredExpertChartCanBePlayedPerfectlyOnAWideScreen)
{
    Screen::SetSize(2400, 1080);
    Option::Current().Mirror = true;
    Option::Current().LaneLift = 20;
    Option::Current().LaneSize = 0.6f;
    Option::Current().EvaluationType = EvaluationType::Separated;
    Option::Current().NoteSpeed = 12;
    ExpectPerfectPlay(Expert, Robot::Hands::Touch);
}

TEST_F(LiveMainPresenterTest, NotesCanBeHitAfterTheWindowIsResized)
{
    const Robot robot({});
    Start(Prepare({Easy}));
    PlayUntil(10);
    Screen::SetSize(1440, 1080);
    PlayUntil(40);
    EXPECT_THAT(_model->EvaluationCounts(), ElementsAre(0, Gt(0), 0, 0, 0, 0));
}

TEST_F(LiveMainPresenterTest, AnExpertChartCanBePlayedPerfectlyByKeys)
{
    Option::Current().NoteSpeed = 11;
    ExpectPerfectPlay(Expert, Robot::Hands::Keys);
}

TEST_F(LiveMainPresenterTest, SlightlyInaccurateHitsGiveAPerfectFullCombo)
{
    Option::Current().NoteSpeed = 11;
    const Robot robot({.IsHuman = true});
    Start(Prepare({Expert}));
    PlayToTheEnd();
    EXPECT_EQ(StoredResult(Expert).ClearRank, ClearRank::PerfectFullCombo);
}

TEST_F(LiveMainPresenterTest, AnIdlePlayerDoesNotClearTheChart)
{
    Option::Current().NoteSpeed = 12;
    ChangePlayer("tutorial 1 FinishSetlist"); // the player is in the tutorial of the club, which must not change a live
    const int stamina = Player::Data->Voltage.GetCurrentValue();
    Start(Prepare({Easy}));
    EXPECT_EQ(Player::Data->Voltage.GetCurrentValue(), stamina - 1);
    PlayToTheEnd();
    EXPECT_EQ(_model->HP(), 0);
    EXPECT_EQ(StoredResult(Easy).ClearRank, ClearRank::NotClear);
}

TEST_F(LiveMainPresenterTest, LateScratchesGetABetterGradeThanLateTaps)
{
    ChangePlayer("subscribe 1 99");
    const Robot robot({.LateMs = 62});
    Start(Prepare({Easy}));
    std::map<NoteType, std::set<int>> grades;
    Shared::Logic::EvaluationCounts before{};
    FindFirst<NoteManager>()->OnJudged.Add(_music.Get(), [&](Ref<Note> note, Evaluation) {
        grades[note->Data.Type].insert(
            static_cast<int>(std::ranges::mismatch(before, _model->EvaluationCounts()).in1 - before.begin()));
        before = _model->EvaluationCounts();
    });
    PlayUntil(45);
    EXPECT_THAT(grades[NoteType::Tap1], ElementsAre(std::to_underlying(Evaluation::Great)));
    EXPECT_THAT(grades[NoteType::ScratchLeft], ElementsAre(std::to_underlying(Evaluation::JustPerfect)));
}

TEST_F(LiveMainPresenterTest, ASkillRaisesTheScoreForItsDuration)
{
    EditTable<SkillMaster>([](auto& skills) {
        for (SkillMaster& skill : skills)
            skill = {.Id = skill.Id,
                     .MinRecoveryValue = 50,
                     .MaxRecoveryValue = 50,
                     .ComboSupportCount = 1,
                     .ScoreUpRate = 20,
                     .MinSeconds = 5,
                     .MaxSeconds = 5,
                     .PerfectScoreUpRate = 10};
    });
    AssistOption::Current().SetStatusCode(0b1110);
    Start(Prepare({Easy}));
    const auto skills = FindFirst<SkillManager>();
    ASSERT_EQ(skills->InvokeTimes().size(), 5u);
    const LiveSkillModel& first = _model->Skills().front();
    const auto multiplier = [&] { return skills->GetScoreMultiplier({}, Evaluation::Perfect); };

    PlayUntil(skills->InvokeTimes()[0] - 0.1f);
    EXPECT_FALSE(FindFirst<LiveLessonManager>()) << "only the chart of the lesson must show explanations";
    EXPECT_TRUE(skills->WillInvoke(1));
    EXPECT_EQ(multiplier(), 1);
    PlayUntil(skills->InvokeTimes()[0] + 0.5f);
    EXPECT_FLOAT_EQ(multiplier(), 1.3f);
    EXPECT_EQ(_model->HP(), 1050);
    EXPECT_TRUE(skills->IsComboSupported(Evaluation::Bad));
    EXPECT_FALSE(skills->IsComboSupported(Evaluation::Bad));
    EXPECT_TRUE(Shows(first.NameAndLevel));
    PlayUntil(skills->InvokeTimes()[0] + first.Parameter.Seconds + 0.5f);
    EXPECT_EQ(multiplier(), 1);
    EXPECT_FALSE(Shows(first.NameAndLevel));

    Await(FindFirst<LiveMainPresenter>()->ResetAsync(0, true));
    PlayUntil(skills->InvokeTimes()[0] + 0.5f);
    EXPECT_GT(multiplier(), 1) << "the skills must work again after a retry";
}

TEST_F(LiveMainPresenterTest, StartingAnEventLiveSpendsItsTickets)
{
    const EventMaster* event = Await(BeginEventAsync(EventType::Medley));
    Open("Home"); // home gives the player the first tickets
    const auto* setlist = EventMedleySetlistMaster::FirstOrDefault(
        [](const auto* each) { return each->IsValidTerm() && each->RequiredPoint == 0; });
    std::vector<int> charts;
    for (const int song : setlist->MusicIds)
        charts.push_back(ChartMaster::Get(song, ChartDifficulty::Easy)->Id);

    const auto info = Prepare(charts);
    info->Kind = std::make_shared<EventMedleyLive>(setlist);
    info->VoltageUseCount = 0;
    info->BoostUseCount = event->StockAmountPerUse;
    const int tickets = Player::GetStockNum(event->StockId);
    Start(info);
    EXPECT_EQ(Player::GetStockNum(event->StockId), tickets - event->StockAmountPerUse);
    ExpectServerAgrees();
}

TEST_F(LiveMainPresenterTest, ADamagedSongIsReportedAndCostsNoStamina)
{
    const auto info = Prepare({Easy});
    TestSounds::InstallSheet(ChartMaster::Get(Easy)->Music()->MusicFileName(), Bytes(100, 7));
    ExpectStartFails(info, "無法讀取樂曲資料");
    EXPECT_EQ(Player::Data->Voltage.GetCurrentValue(), 10);
}

struct BrokenCharts {
    static constexpr int Damaged = 1400011;
    static constexpr int Missing = 1400012;

    BrokenCharts()
    {
        using Shared::Objects::ChartData;
        Resources.Publish(
            {{ChartData::GetChartPath(Damaged), Bytes(100, 0xC1)}, {ChartData::GetChartPath(Missing), std::nullopt}});
    }

    TestResources Resources;
};

class BrokenChartTest : protected BrokenCharts, public LiveMainPresenterTest {
protected:
    BrokenChartTest() : LiveMainPresenterTest({.Resources = Resources.Folder()}) {}
};

TEST_F(BrokenChartTest, ThePlayerSeesAMessageAndLosesNoStamina)
{
    const auto info = Prepare({Expert});
    for (const int chartId : {Missing, Damaged}) {
        ChangePlayer(fmt::format("chart 1 {}", chartId));
        info->Charts = {std::make_shared<ChartModel>(ChartMaster::Get(chartId))};
        ExpectStartFails(info, "無法讀取樂曲資料");
    }
    ExpectError("MultiAssetLoader");
    ExpectError("There is no chart");
    EXPECT_EQ(Player::Data->Voltage.GetCurrentValue(), 10);
}

struct ListedSong {
    static constexpr const char* Path = "plain/music/music_0140001.acb"; // the song of the chart LiveTest::Easy

    ListedSong() { Resources.Publish({{Path, Bytes(100, 7)}}); }

    TestResources Resources;
};

class ListedSongTest : protected ListedSong, public LiveMainPresenterTest {
protected:
    ListedSongTest() : LiveMainPresenterTest({.Resources = Resources.Folder()}) {}
};

TEST_F(ListedSongTest, AFailedDownloadIsReportedAndCostsNoStamina)
{
    const auto info = Prepare({Easy});
    std::filesystem::remove(Places::Persistent() / Path);
    FileDownloader::RetryConfirm = [](const auto&) { return DoneTask(true); };
    for (int attempt = 0; attempt < 2 * FewAttempts; ++attempt)
        _server.Command("file music_0140001 cut");
    ExpectStartFails(info, "伺服器連接失敗");
    EXPECT_EQ(Player::Data->Voltage.GetCurrentValue(), 10);
}

TEST_F(ListedSongTest, AFullDiskIsReportedAsAStorageProblem)
{
    const auto info = Prepare({Easy});
    // A folder with the same name prevents the file from being stored. This has the same effect as a full disk.
    std::filesystem::remove(Places::Persistent() / Path);
    create_directories(Places::Persistent() / Path / "kept");
    ExpectStartFails(info, "樂曲資料無法儲存");
    EXPECT_EQ(Player::Data->Voltage.GetCurrentValue(), 10);
}

struct DamagedDecorations {
    DamagedDecorations()
    {
        const Bytes damaged(100, 7);
        Resources.Publish(
            {{"AssetBundles/Android/tap_effect_01", damaged}, {"AssetBundles/Android/club_default", damaged}});
    }

    TestResources Resources;
};

class DamagedDecorationTest : protected DamagedDecorations, public LiveMainPresenterTest {
protected:
    DamagedDecorationTest() : LiveMainPresenterTest({.Resources = Resources.Folder()}) {}
};

TEST_F(DamagedDecorationTest, TheLiveCanBePlayedWithoutTheDecoration)
{
    const Robot robot({});
    Start(Prepare({Easy}));
    PlayUntil(20);
    EXPECT_GT(_model->Combo(), 0);
    EXPECT_EQ(_model->Combo(), _model->MaxCombo());
    EXPECT_THAT(TakeErrors(), testing::Each(testing::ContainsRegex("tap_effect_01|club_default|AssetBundle")));
}

struct ListedPortraits {
    TestResources Resources;
};

class SlowPortraitTest : protected ListedPortraits, public LiveMainPresenterTest {
protected:
    SlowPortraitTest() : LiveMainPresenterTest({.Resources = Resources.Folder()}) {}
};

TEST_F(SlowPortraitTest, TheDownloadsRunInParallel)
{
    const auto info = Prepare({Easy});
    std::map<std::string, std::optional<Bytes>> portraits;
    for (const auto& card : info->GetMainCards()) {
        portraits[card->GetIconImagePath(Shared::Objects::CardIconTextureSize::Normal)] = LocalResources::Png(2, 2);
        _server.Command("file card_icon slow 10");
    }
    ASSERT_EQ(portraits.size(), 4u);
    Resources.Publish(portraits);
    const double start = Clock::RealTime();
    Start(info);
    EXPECT_LT(Clock::RealTime() - start, 20);
}

TEST_F(LiveMainPresenterTest, StartingALiveAfterTheEventsEndLeadsHome)
{
    const auto info = Prepare({Easy});
    _server.Command("fail StartSoloLiveAsync 124");
    ExpectStartFails(info, "活動已結束");
}

TEST_F(LiveMainPresenterTest, FinishingALiveAfterTheEventsEndLeadsHome)
{
    Option::Current().NoteSpeed = 12;
    Start(Prepare({Easy}));
    _server.Command("fail ILiveService/FinishAsync 124");
    AwaitText("活動已結束。", LongestLive);
    Acknowledge("活動已結束。");
    AwaitScreen("Home");
    StepSeconds(1);
    EXPECT_FALSE(Shows("活動已結束"));
    ExpectError("status 124");
    ExpectServerAgrees();
}

TEST_F(LiveMainPresenterTest, TheResultIsSentWithinThreeSecondsOfTheSongsEnd)
{
    Start(Prepare({Easy}));
    _server.Command("curtain");
    _music->StopForSkip();
    const double start = Clock::RealTime();
    StepUntil(InputBlockController::IsBlocking); // the call to the server blocks the input
    EXPECT_LT(Clock::RealTime() - start, 3);
    AwaitScreen("LiveResultScoreGauge");
}

TEST_F(LiveMainPresenterTest, IfTheServerRestartsDuringALiveRetryingSavesTheResult)
{
    Option::Current().NoteSpeed = 12;
    const Robot robot({});
    Start(Prepare({Easy}));
    _server.Kill();
    AwaitText("重試", LongestLive);
    _server.Start();
    Press("重試");
    AwaitScreen("LiveResultScoreGauge");
    EXPECT_EQ(StoredResult(Easy).Score, _model->Score());
    EXPECT_EQ(StoredResult(Easy).ClearCount, 1);
}

struct ListedHitSound {
    static constexpr const char* Sheet = "se/livese_00000101"; // the hit sound that every player has at first

    ListedHitSound() { Resources.Publish({{CueSheets::RelativePathOf(Sheet), Bytes(100, 7)}}); }

    TestResources Resources;
};

class MissingHitSoundTest : protected ListedHitSound, public LiveMainPresenterTest {
protected:
    MissingHitSoundTest() : LiveMainPresenterTest({.Resources = Resources.Folder()}) {}
};

TEST_F(MissingHitSoundTest, TheLiveStartsWithoutTheSound)
{
    const auto info = Prepare({Easy});
    Start(info);
    Await(SceneManager::LoadSceneAsync("Home"));
    ExpectError(Sheet);
    RevisionManager::Instance()->DeleteFiles([](const std::string& path, int) { return path.contains(Sheet); });
    BreakOffAllDownloads();
    Start(info);
}

} // namespace
