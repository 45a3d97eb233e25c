#include "assets/testing/LocalResources.h"
#include "engine/app/Application.h"
#include "engine/audio/CueSheets.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/scene/Scenes.h"
#include "features/medley/MedleyChartView.h"
#include "features/medley/select/MedleyMusicSelectCell.h"
#include "features/medley/select/MedleyMusicSelectPresenter.h"
#include "features/music/MusicSelectSaveData.h"
#include "features/shop/IAPManager.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMixMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"
#include "shared/resources/testing/TestResources.h"
#include "ui/text/LoopText.h"

namespace {

using testing::Each;
using testing::ElementsAre;
using testing::UnorderedElementsAre;

class MedleySelectTest : public ScreenTest {
protected:
    static bool CanPress(std::string_view label) { return Labelled(label)->FindAbove<Button>()->IsInteractable(); }

    // Returns the names of the songs in the slots, with an empty text for an empty slot.
    static std::vector<std::string> Slots()
    {
        std::vector<std::string> names;
        for (const auto& cell : FindEverywhere<MedleyMusicSelectCell>()) {
            const auto name = cell->GetNode()->Find<LoopText>();
            names.push_back(name ? name->GetNode()->Find<Label>()->Text() : "");
        }
        return names;
    }

    static void PressSlot(int slot)
    {
        Tap(FindEverywhere<MedleyMusicSelectCell>().at(slot)->GetButton());
        StepSeconds(0.2f);
    }

    static std::vector<std::string> Difficulties()
    {
        std::vector<std::string> texts;
        for (const auto& song : FindEverywhere<MedleyChartView>())
            texts.push_back(song->GetNode()->Find<Label>()->Text());
        return texts;
    }

    static void FillByAutoMix()
    {
        Press("Auto MIX");
        AwaitText("這個順序接得最順。要換成這樣嗎？");
        Press("OK");
        StepUntil([] { return CanPress("決定"); });
    }
};

TEST_F(MedleySelectTest, AfterChoosingSongsThePlayerChoosesDifficultyAndDeck)
{
    Open("LiveModeSelect");
    Press("組曲LIVE");
    Press("ownMedley");
    AwaitScreen("MedleyMusicSelect");
    EXPECT_FALSE(CanPress("決定"));
    FillByAutoMix();
    const auto songs = Slots();
    _server.Command("fail GetHiddenMusicAsync 124");
    Press("決定");
    Acknowledge("現在不是開放期間。");
    ExpectError("124");
    Press("決定");
    AwaitScreen("MedleyDifficultySelect");

    Press("Hard");
    Press("決定");
    Press("否");
    AwaitScreen("LiveDeckSelect");
    EXPECT_TRUE(Shows("組曲LIVE"));
    EXPECT_EQ(MusicSelectSaveData::Load().MedleyDifficulty, ChartDifficulty::Hard);
    GoBackTo("MedleyDifficultySelect");
    GoBackTo("MedleyMusicSelect");
    EXPECT_EQ(Slots(), songs);
}

TEST_F(MedleySelectTest, SongsOfAMedleyCanBeRemovedAndReordered)
{
    Open("MedleyMusicSelect");
    EXPECT_FALSE(CanPress("換位"));
    FillByAutoMix();
    Press("Auto MIX");
    Acknowledge("目前的曲順已是最佳順序");

    const auto songs = Slots();
    Tap(FindEverywhere<MedleyMusicSelectCell>().at(1)->DeleteButton());
    StepSeconds(0.2f);
    EXPECT_EQ(Slots()[1], "");
    EXPECT_FALSE(CanPress("決定"));

    Press("換位");
    PressSlot(0);
    PressSlot(1);
    EXPECT_THAT(Slots(), ElementsAre("", songs[0], songs[2], songs[3]));
    Press("完成");
    PressSlot(0);
    EXPECT_NE(Slots()[0], "");
    EXPECT_TRUE(CanPress("決定"));
}

TEST_F(MedleySelectTest, PassHoldersCanHearTheTransitionBetweenTwoSongs)
{
    ChangePlayer("subscribe 1 99");
    Await(IAPManager::GetInstanceAsync(/*forceUpdate*/ true));
    for (const MusicMaster* song : MusicMaster::GetList())
        TestSounds::InstallSheet(
            song->MusicFileName(),
            {{.Id = 0, .Level = 0.5f, .LengthMs = 200'000}, {.Id = 1, .Level = 0.1f, .LengthMs = 200'000}},
            Await(song->GetEncryptKeyAsync()));
    Open("MedleyMusicSelect");
    FillByAutoMix();
    StepSeconds(3);
    const float preview = TestSounds::OutputLevel();
    EXPECT_GT(preview, 0);
    const auto awaitLevel = [preview](float factor) {
        StepUntil([=] { return std::abs(TestSounds::OutputLevel() - factor * preview) < 0.05f * preview; }, 20);
    };

    Press("seam1");
    AwaitText("試聽銜接處");
    awaitLevel(5);
    StepUntil([] { return !Shows("試聽銜接處"); }, 60);
    awaitLevel(1);

    Press("seam2");
    awaitLevel(5);
    Application::ReportFocus(false);
    StepSeconds(0.5f);
    EXPECT_EQ(TestSounds::OutputLevel(), 0);
    Application::ReportFocus(true);
    awaitLevel(5);
    Press("關閉");
    awaitLevel(1);
}

TEST_F(MedleySelectTest, OneSongOfAMedleyCanHaveADifficultyOfItsOwn)
{
    Open("MedleyDifficultySelect");
    EXPECT_THAT(Difficulties(), Each("Easy"));
    Press("Normal");
    StepSeconds(0.2f);
    EXPECT_THAT(Difficulties(), Each("Normal"));

    Press("逐首選擇");
    Tap(FindEverywhere<MedleyChartView>().at(2)->GetButton());
    Press("Hard");
    StepSeconds(0.2f);
    EXPECT_THAT(Difficulties(), ElementsAre("Normal", "Normal", "Hard", "Normal"));
    EXPECT_EQ(MusicSelectSaveData::Load().MedleyDifficulty, ChartDifficulty::Normal);

    // The player has not cleared any song yet, so Expert is still locked.
    Press("Expert");
    Acknowledge("確認");
    EXPECT_EQ(Difficulties()[2], "Hard");
    Press("全曲統一");
    Press("Expert");
    Acknowledge("會改為選擇[HARD]");
    EXPECT_THAT(Difficulties(), Each("Hard"));

    Press("逐首選擇");
    StepSeconds(0.2f);
    EditTable<ChartMaster>([](auto& charts) { // an update that removes all Expert charts
        std::erase_if(charts, [](const ChartMaster& chart) { return chart.Difficulty == ChartDifficulty::Expert; });
    });
    Press("Expert");
    StepSeconds(0.2f);
    EXPECT_FALSE(CanPress("Expert"));
}

TEST_F(MedleySelectTest, ASongWithoutAnEasyChartIsNotShownAsLocked)
{
    EditTable<MusicMaster>([](auto& songs) {
        for (MusicMaster& song : songs)
            song.IsHidden = !std::set{110001, 110003, 120001, 130001}.contains(song.Id);
    });
    EditTable<ChartMaster>([](auto& charts) {
        std::erase_if(charts, [](const ChartMaster& chart) {
            return chart.MusicPrimaryKey == 110003 && chart.Difficulty == ChartDifficulty::Easy;
        });
    });
    Open("MedleyDifficultySelect");
    Press("Normal");
    Press("Easy");
    StepSeconds(0.5f);
    EXPECT_FALSE(Shows("EXPERT未解放"));
    EXPECT_THAT(Difficulties(), UnorderedElementsAre("Easy", "Easy", "Easy", "Normal"));
}

struct ListedVoice {
    static constexpr const char* Sheet = "voice/ondemand/live2d/live2d_811"; // the voice that announces the hidden song

    ListedVoice()
    {
        Resources.Publish({{CueSheets::RelativePathOf(Sheet),
                            TestSounds::BuildSheet({{.Name = "vo_uichat_002001_811", .LengthMs = 3000}})}});
    }

    TestResources Resources;
};

class SecretMedleyTest : protected ListedVoice, public ScreenTest {
protected:
    SecretMedleyTest() : ScreenTest({.Resources = Resources.Folder()}) {}

    static void OpenSecretMedley()
    {
        const auto songs = std::make_shared<std::vector<const MusicMaster*>>();
        for (const int id : {140001, 130001, 160001, 150001})
            songs->push_back(MusicMaster::Get(id));
        Open<MedleyMusicSelectPresenter>([songs](auto screen) { return screen->InitializeAsync(songs); });
    }
};

TEST_F(SecretMedleyTest, TheHiddenSongIsRevealedAfterTheVoiceMessage)
{
    OpenSecretMedley();
    Press("決定");
    StepSeconds(2);
    EXPECT_FALSE(Shows("OK"));
    Press("OK");
    AwaitScreen("SingleMusicSelect");
}

TEST_F(SecretMedleyTest, TheHiddenSongOpensEvenWithoutTheVoice)
{
    OpenSecretMedley();
    BreakOffAllDownloads();
    Press("決定");
    Press("OK");
    AwaitScreen("SingleMusicSelect");
}

} // namespace
