#include "app/links/CustomHrefCommand.h"
#include "app/links/DeepLinkManager.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/sound/SoundPlayer.h"
#include "assets/testing/LocalResources.h"
#include "engine/app/Application.h"
#include "engine/audio/CueSheets.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/input/RawInput.h"
#include "engine/scene/Scenes.h"
#include "features/djsimulator/DJButton.h"
#include "features/djsimulator/DJButtonConfig.h"
#include "features/djsimulator/DJSimulatorButtonManager.h"
#include "features/djsimulator/DJSimulatorPresenter.h"
#include "features/djsimulator/DJSimulatorSaveData.h"
#include "features/djsimulator/DJSimulatorSoundManager.h"
#include "features/djsimulator/testing/DJSimulatorSongs.h"
#include "features/music/MusicSelectSaveData.h"
#include "framework/adv/character/testing/TestModels.h"
#include "live/start/VoltageMultiplierSaveData.h"
#include "master/music/ChartMaster.h"
#include "master/music/DJSimulatorSetlistMaster.h"
#include "master/music/MusicMixMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"

#include <malloc.h>

namespace {

using testing::Contains;
using testing::ElementsAre;

class DJSimulatorTest : public ScreenTest {
protected:
    DJSimulatorTest()
    {
        TestModels::Install();
        Await(DJSimulatorSongs::InstallAsync());
        Open("Club");
    }

    static void Follow(const char* link)
    {
        CustomHrefCommand::Create(link).Execute();
        AwaitScreen("DJSimulatorDeckSelect");
    }

    void StartPlay()
    {
        Press("start");
        AwaitScreen("DJSimulator");
        _music = FindFirst<DJSimulatorSoundManager>();
    }

    void StartFreePlay(int firstSong)
    {
        Follow("scene:DJSimulatorDeckSelect,99"); // set list 99 does not exist, so the player picks the songs
        StartPlay();
        Pick(firstSong);
    }

    void Pick(int musicId)
    {
        _music->SetNextMusicAsync(MusicMaster::Get(musicId), DJSimulatorSoundManager::Jacket::Shown).Forget();
    }

    void PlayUntil(float totalTime)
    {
        StepUntil([&] { return _music->TotalTime() >= totalTime; }, LongestPlay);
    }
    void AwaitSong(std::size_t count)
    {
        StepUntil([count] { return Songs().size() >= count; }, LongestPlay);
    }

    static bool IsOpen(std::string_view button) { return Named(button)->Get<Button>()->IsInteractable(); }
    static const std::vector<int>& Songs() { return DJSimulatorSaveData::Current().PlayMusicIds(); }
    static int Stamina() { return Player::Data->Voltage.GetCurrentValue(); }

    static constexpr float LongestPlay = 700;
    static constexpr int FirstSong = 110001;
    static constexpr int SecondSong = 120001;
    static constexpr int ThirdSong = 130001;

    Ref<DJSimulatorSoundManager> _music;
};

TEST_F(DJSimulatorTest, ForTenMinutesSongsFollowEachOtherWithoutAGap)
{
    StartFreePlay(FirstSong);
    PlayUntil(0.5f);
    std::size_t memory = 0;
    int silentFrames = 0;
    float before = _music->TotalTime();
    while (before < 600) {
        Step();
        const float now = _music->TotalTime();
        // During the transition to the next song, the tempo may change gradually. TotalTime() follows the music, so it
        // then advances by a little more or less than one frame.
        ASSERT_NEAR(now - before, 1.0f / 60, 0.008f) << before << " in song " << Songs().size();
        // Some transitions take the low tones out of the ending song for a measure. The test songs consist of nothing
        // else, so they are silent then.
        silentFrames = TestSounds::OutputLevel() > 0.02f ? 0 : silentFrames + 1;
        ASSERT_LT(silentFrames, 180) << before;
        ASSERT_EQ(_music->RewardAvailable(), now >= 120);
        if (before < 200 && now >= 200)
            memory = mallinfo2().uordblks;
        before = now;
    }
    EXPECT_LT(mallinfo2().uordblks, memory + 4'000'000);
    EXPECT_GT(Songs().size(), 8);
    EXPECT_EQ(std::ranges::adjacent_find(Songs()), Songs().end());
}

TEST_F(DJSimulatorTest, TheLessonSongIsNeverMixedIn)
{
    EditTable<MusicMixMaster>([](auto& mixes) {
        std::erase_if(mixes, [](const MusicMixMaster& mix) {
            return !mix.Music()->IsLesson() && mix.MusicPrimaryKey != FirstSong && mix.MusicPrimaryKey != SecondSong;
        });
    });
    StartFreePlay(FirstSong);
    AwaitSong(3);
    EXPECT_THAT(Songs(), ElementsAre(FirstSong, SecondSong, FirstSong));
}

TEST_F(DJSimulatorTest, ASongWithALockedChartCanBePicked)
{
    MusicSelectSaveData choice;
    choice.SingleDifficulty = ChartDifficulty::Expert;
    choice.Save();
    Follow("scene:DJSimulatorDeckSelect,99");
    StartPlay();
    Press("放這首");
    AwaitSong(1);
}

TEST_F(DJSimulatorTest, ASongWithoutAChartCanBePicked)
{
    EditTable<ChartMaster>([](auto& charts) {
        std::erase_if(charts, [](const ChartMaster& chart) { return chart.MusicPrimaryKey <= SecondSong; });
    });
    Follow("scene:DJSimulatorDeckSelect,99");
    StartPlay();
    const std::string name = MusicMaster::Get(SecondSong)->Name;
    Tap(Labelled(name));
    StepSeconds(0.5f);
    EXPECT_EQ(TextOf("songName"), name);
    Press("放這首");
    AwaitSong(1);
    EXPECT_THAT(Songs(), ElementsAre(SecondSong));
}

TEST_F(DJSimulatorTest, TheNextSongCanBeChangedUntilShortlyBeforeTheTransition)
{
    StartFreePlay(FirstSong);
    Pick(SecondSong); // has no effect, because the first song is still loading
    PlayUntil(1);
    EXPECT_THAT(Songs(), ElementsAre(FirstSong));

    Pick(ThirdSong);
    Pick(SecondSong);
    const MusicMixMaster* current = _music->CurrentMusic();
    PlayUntil(current->EndTime - current->EndDiffTimeByBeats(8) - 0.9f);
    Pick(ThirdSong);
    EXPECT_FALSE(IsOpen("finishMix"));
    AwaitSong(2);
    EXPECT_EQ(Songs().back(), SecondSong);
    EXPECT_TRUE(IsOpen("finishMix"));
}

TEST_F(DJSimulatorTest, TheMusicPausesWhileTheWindowHasNoFocus)
{
    StartFreePlay(FirstSong);
    PlayUntil(1);
    // At the second of these times, the next song is already running, but cannot be heard yet.
    for (const float time : {2.0f, _music->CurrentMusic()->EndTime - 2}) {
        PlayUntil(time);
        Application::ReportFocus(false);
        Step(2);
        const float heard = _music->TotalTime();
        StepSeconds(5);
        EXPECT_EQ(_music->TotalTime(), heard);
        EXPECT_NEAR(TestSounds::OutputLevel(), 0, 1e-5f); // an echo from the mix may still be fading
        Application::ReportFocus(true);
        PlayUntil(heard + 1);
    }
}

TEST_F(DJSimulatorTest, EndingTheMixNeedsTwoConfirmations)
{
    StartFreePlay(FirstSong);
    PlayUntil(1);
    Press("放這首");
    Press("finishMix");
    Acknowledge("尚未達到獲得報酬所需的時間", "取消");
    for (const bool takesBack : {true, false}) {
        EXPECT_FALSE(Shows("MIX結束"));
        Press("finishMix");
        Press("OK");
        Press("OK");
        StepSeconds(0.5f);
        EXPECT_TRUE(Shows("MIX結束"));
        if (takesBack)
            Press("restartMix");
    }
    EXPECT_TRUE(IsOpen("restartMix"));
    PlayUntil(_music->CurrentMusic()->EndTime);
    EXPECT_FALSE(IsOpen("restartMix"));
    StepUntil([this] { return !_music; }, LongestPlay);
    AwaitScreen("LiveResultExp");
}

TEST_F(DJSimulatorTest, AFinishedSetListLeadsToItsRewards)
{
    using enum ChartSectionType;
    EditTable<DJSimulatorSetlistMusicMaster>([](auto& entries) {
        for (auto& entry : entries)
            entry.Section = entry.Order == 1 ? End : entry.Order == 2 ? Full : Begin;
    });
    VoltageMultiplierSaveData::Load().SaveMultiplier(true, 2);
    const int stamina = Stamina();
    Follow("scene:DJSimulatorDeckSelect,2");
    EXPECT_TRUE(Shows("四點的海風"));
    StartPlay();
    EXPECT_EQ(Stamina(), stamina - 2);

    AwaitSong(3);
    EXPECT_THAT(Songs(), ElementsAre(160001, 130001, 120001));
    EXPECT_TRUE(Shows("MIX結束"));
    EXPECT_FALSE(Shows("選曲") || Shows("繼續MIX"));

    _server.Command("fail FinishDJSimulatorAsync 124");
    StepUntil([] { return Shows("現在不是開放期間。"); }, LongestPlay);
    Acknowledge("現在不是開放期間。");
    ExpectError("124");
    Press("finish");
    Press("OK");
    AwaitScreen("LiveResultExp");
    EXPECT_EQ(DJSimulatorSaveData::Load().PlayId, 0);
    EXPECT_TRUE(DJSimulatorSaveData::Load().PlayMusicIds().empty());
}

TEST_F(DJSimulatorTest, ChangingWhichPartOfSongsIsPlayedKeepsTheNextSong)
{
    DJSimulatorSaveData::Current().MixSection = ChartSectionType::Middle;
    StartFreePlay(FirstSong);
    AwaitSong(1);
    Step();
    EXPECT_NEAR(_music->TotalTime(), _music->CurrentMusic()->FadeLength(), 0.1f);

    Press("放這首");
    const int next = _music->NextMusic()->MusicPrimaryKey;
    Press("middleOnly");
    EXPECT_EQ(_music->NextMusic()->PrimaryKey(), std::tuple(next, ChartSectionType::DJSimulator));
}

TEST_F(DJSimulatorTest, LeavingAFreePlayEarlyGivesNoReward)
{
    Follow("scene:DJSimulatorDeckSelect");
    StartPlay();
    EXPECT_FALSE(Shows("回到控台"));
    Press("放這首");
    AwaitSong(1);
    EXPECT_FALSE(Shows("放這首"));

    Press("選曲");
    PressBackKey();
    StepSeconds(0.5f);
    EXPECT_FALSE(Shows("回到控台"));

    PressBackKey();
    Acknowledge("現在結束將無法獲得報酬", "取消");
    _server.Command("fail ILiveService/SaveDJSimulatorMusicAsync 124");
    Press("finish");
    Press("OK");
    Press("OK");
    Acknowledge("現在不是開放期間。");
    ExpectError("124");
    Press("finish");
    Press("OK");
    Press("OK");
    AwaitScreen("Club");
    EXPECT_TRUE(DeepLinkManager::Enabled());
    EXPECT_EQ(DJSimulatorSaveData::Load().PlayId, 0);
}

TEST_F(DJSimulatorTest, ASongDownloadStopsWhenThePlayerLeaves)
{
    Follow("scene:DJSimulatorDeckSelect,99");
    StartPlay();
    const std::string song = CueSheets::RelativePathOf(MusicMaster::Get(FirstSong)->MusicFileName());
    const LocalResources resources({{song, Bytes(100, 7)}});
    BreakOffAllDownloads();
    Pick(FirstSong);
    Open("StockList");
    EXPECT_FALSE(Await(RevisionManager::Instance()->DownloadAsync(song, {.MostAttempts = 1}), 60));
}

TEST_F(DJSimulatorTest, TheTitleScreenOpensIfTheClubCannotBeShown)
{
    StartFreePlay(FirstSong);
    PlayUntil(1);
    _server.Command("fail GetUserClubAsync 108");
    Press("finish");
    Press("OK");
    Press("OK");
    Acknowledge("目前無法使用。");
    AwaitScreen("Title");
    ExpectError("108");
}

TEST_F(DJSimulatorTest, AnUnfinishedMixIsSentToTheServerBeforeTheNextStarts)
{
    DJSimulatorSaveData& data = DJSimulatorSaveData::Current();
    data.PlayId = 777;
    data.AddMusicId(FirstSong);
    Follow("scene:DJSimulatorDeckSelect");
    _server.Command("fail ILiveService/SaveDJSimulatorMusicAsync 124");
    _server.TakeCalls();
    StartPlay();
    EXPECT_THAT(_server.TakeCalls(), Contains("ILiveService/SaveDJSimulatorMusicAsync"));
    EXPECT_TRUE(data.PlayId > 0 && data.PlayId != 777 && Songs().empty());
}

TEST_F(DJSimulatorTest, PressingEnterRepeatedlyAtTheStartCostsStaminaOnlyOnce)
{
    DJSimulatorSaveData::Current().PlayId = 777;
    DJSimulatorSaveData::Current().AddMusicId(FirstSong);
    Follow("scene:DJSimulatorDeckSelect");
    _server.Command("fail ILiveService/SaveDJSimulatorMusicAsync 124");
    Rest();
    const int before = Stamina();
    StepUntil([] {
        RawInput::KeyDown({Key::Enter});
        RawInput::KeyUp(Key::Enter);
        return SceneManager::CurrentSceneName() == "DJSimulator";
    });
    Rest();
    EXPECT_EQ(Stamina(), before - 1);
}

TEST_F(DJSimulatorTest, ThePlayerCanRetryIfTheServerRefusesToStart)
{
    TestSounds::InstallSheet("bgm/bgm_0001", {{.LengthMs = Cue::Endless}});
    Follow("scene:DJSimulatorDeckSelect");
    _server.Command("fail ILiveService/StartDJSimulatorAsync 124");
    Press("start");
    StepUntil([] { return !DeepLinkManager::Enabled(); });
    StepUntil([] { return DeepLinkManager::Enabled(); });
    Acknowledge("現在不是開放期間。");
    StepUntil([] { return SoundPlayer::BGM().GetStatus() == AudioPlayerStatus::Playing; });
    StartPlay();
}

TEST_F(DJSimulatorTest, ThePreviewStopsWhenTheTitleScreenOpens)
{
    TestSounds::InstallSheet("bgm/bgm_0001", {{.LengthMs = Cue::Endless}});
    Follow("scene:DJSimulatorDeckSelect");
    _server.Command("fail ILiveService/StartDJSimulatorAsync 14");
    Press("start");
    Press("回到標題");
    StepUntil([] {
        EXPECT_EQ(SoundPlayer::BGM().GetStatus(), AudioPlayerStatus::Stop);
        return SceneManager::CurrentSceneName() == "Title";
    });
}

TEST_F(DJSimulatorTest, IfSeveralPadsAreHeldTheLastOnePressedSetsTheEffect)
{
    Follow("scene:DJSimulatorDeckSelect,1");
    StartPlay();
    const auto pad = [](std::string_view name) { return Labelled(name)->FindAbove<DJButton>(); };
    const PointerEvent touch;
    pad("切碎")->OnPointerDown(touch);
    pad("回音")->OnPointerDown(touch);
    pad("切碎")->OnPointerUp(touch);
    EXPECT_EQ(_music->Effect(), pad("回音")->Config());
    pad("回音")->OnPointerUp(touch);
    EXPECT_FALSE(_music->Effect());

    Press("exchange");
    Tap(Labelled("汽笛"));
    Tap(Labelled("敲門"));
    EXPECT_EQ(DJSimulatorSaveData::Load().ButtonIndices.front(), 11);
    Press("endExchange");
    StepSeconds(0.2f);
    EXPECT_TRUE(Shows("敲門"));
    EXPECT_FALSE(Shows("汽笛"));
}

TEST_F(DJSimulatorTest, TheEndOfOneCutInDoesNotHideTheNext)
{
    Follow("scene:DJSimulatorDeckSelect,1");
    StartPlay();
    const auto isShown = [](std::string_view frame) { return Named(frame) && Named(frame)->IsActiveInTree(); };
    const auto hides = [](std::string_view control) {
        return Named("frame0")->GetRect()->WorldBounds().Overlaps(Named(control)->GetRect()->WorldBounds());
    };
    Press("成員登場");
    StepUntil([&] { return isShown("frame1"); });
    EXPECT_FALSE(hides("callMembers"));
    // Calls the members again while the first cut-in is ending.
    StepSeconds(1.5f);
    DJSimulatorSaveData::Current().IsShowCutinTopMost = true;
    Press("成員登場");
    StepUntil([&] { return isShown("frame1"); });
    EXPECT_TRUE(hides("callMembers"));
    EXPECT_FALSE(hides("pad1"));
    EXPECT_TRUE(isShown("cutin"));
    StepUntil([&] { return !isShown("cutin"); });
}

TEST(DJSimulatorTimeTextTest, ShowsTimeToTheHundredthAndNegativeTimeAsZero)
{
    const std::pair<float, const char*> cases[] = {
        {0, "00:00.00"}, {59.5f, "00:59.50"}, {600, "10:00.00"}, {6000, "100:00.00"}, {-3.2f, "00:00.00"}};
    for (const auto& [seconds, text] : cases)
        EXPECT_EQ(DJSimulatorSoundManager::TimeText(seconds), text);
}

TEST(DJSimulatorButtonManagerTest, InvalidButtonsAreRemovedFromTheOrderAndMissingOnesAdded)
{
    EXPECT_THAT(DJSimulatorButtonManager::CompleteOrder({3, 9, 1, 3, -1}, 5), ElementsAre(3, 1, 0, 2, 4));
}

} // namespace
