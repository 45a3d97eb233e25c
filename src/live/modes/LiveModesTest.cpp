#include "assets/testing/LocalResources.h"
#include "core/Json.h"
#include "engine/app/Screen.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/TextureImage.h"
#include "engine/scene/Scenes.h"
#include "features/options/AssistOption.h"
#include "features/tower/LiveStartTowerInfo.h"
#include "framework/appbase/Option.h"
#include "live/display/LiveLaneView.h"
#include "live/modes/LessonNavigator.h"
#include "live/modes/QuestLivePresenter.h"
#include "live/modes/SingleLivePresenter.h"
#include "live/modes/TowerLivePresenter.h"
#include "live/modes/TrainingLiveManager.h"
#include "live/modes/TrainingLivePresenter.h"
#include "live/notes/Note.h"
#include "live/scene/LiveLessonManager.h"
#include "live/sound/SoundManager.h"
#include "live/testing/LiveTest.h"
#include "master/quests/QuestMaster.h"
#include "shared/resources/testing/TestResources.h"

namespace {

using LiveModesTest = LiveTest;

TEST_F(LiveModesTest, TrainingLetsThePlayerJumpToAnyTime)
{
    ChangePlayer("subscribe 1 99");
    const auto info = Prepare({Easy});
    info->IsTraining = true;
    Open<TrainingLivePresenter>([info](Ref<TrainingLivePresenter> screen) { return screen->InitializeAsync(info); });
    _music = FindFirst<SoundManager>();

    PlayUntil(2);
    const std::pair<const char*, float> presses[]{
        {"back5", 0}, {"forward5", 5}, {"標記", 5}, {"forward5", 10}, {"回到標記", 5}};
    for (const auto [button, time] : presses) {
        Press(button);
        EXPECT_NEAR(_music->Time, time, 0.5f) << button;
    }
    Tap(Named("seek"));
    EXPECT_NEAR(_music->Time, _music->Length() / 2, 0.5f);

    // In the first round, the seek bar is released over the pause menu. In the second, it is released after the menu,
    // while the music rewinds. The music must not start in either case.
    for (const bool isLetGoInMenu : {true, false}) {
        FingerDown(CenterOf(Named("seek")));
        PressKey(Key::Escape);
        AwaitText("暫停中");
        StepSeconds(1);
        if (isLetGoInMenu)
            FingerUp(CenterOf(Named("seek")));
        PressKey(Key::Enter);
        StepUntil([this] { return _music->IsRewinding(); });
        if (!isLetGoInMenu)
            FingerUp(CenterOf(Named("seek")));
        EXPECT_TRUE(_music->IsPaused()) << isLetGoInMenu;
        StepUntil([this] { return !_music->IsRewinding(); });
    }

    FindFirst<TrainingLiveManager>()->Reset(9999);
    StepSeconds(2);
    EXPECT_TRUE(_music->IsFinished());
    Press("pause");
    Press("結束");
    AwaitScreen("Home");
    EXPECT_EQ(Player::Data->Voltage.GetCurrentValue(), 10);
}

TEST_F(LiveModesTest, TheNoteDistributionShowsNoteTypesAndDensity)
{
    using enum NoteType;
    std::vector<Ref<Note>> notes;
    for (const auto [type, time] :
         {std::pair(Slide, 0.f), {Slide, 0.f}, {Slide, 0.f}, {Tap1, -1.f}, {StopEnd, 600.f}}) {
        notes.push_back(Make<Note>());
        notes.back()->Data.Type = type;
        notes.back()->Time = time;
    }
    const Bitmap row = TrainingLiveManager::DrawDistribution(notes, 512);
    EXPECT_EQ(row.Pixel(0, 0).ToHex(), "#FF0055FF");
    EXPECT_EQ(row.Pixel(1, 0).a, 0);
    EXPECT_EQ(row.Pixel(511, 0).ToHex(), "#00FF0040");
    EXPECT_EQ(TrainingLiveManager::DrawDistribution({}, 0).Pixel(0, 0).a, 0);
}

TEST_F(LiveModesTest, LessonTextsAppearAtTheirMeasure)
{
    std::vector<const ChartLessonMaster*> rows;
    for (const ChartLessonMaster* row : ChartLessonMaster::GetList()) {
        if (row->ChartId == LessonEasy && !row->Text.empty())
            rows.push_back(row);
    }
    Start(Prepare({LessonEasy}));
    StepUntil([&] { return Shows(rows[0]->Text); });
    StepUntil([&] { return Shows(rows[1]->Text); }, 60);
    EXPECT_EQ(_music->MeasureIndex(), rows[1]->MeasureIndex);
}

struct LessonPicture {
    LessonPicture() { Resources.Publish({{"ondemand/Tutorial/lesson_tap.png", LocalResources::Png(60, 30)}}); }

    TestResources Resources;
};

class FirstLiveTest : public LiveTest {
protected:
    FirstLiveTest() : LiveTest({.Phase = Shared::Objects::TutorialPhase::FinishNameInput}) {}
};

TEST_F(FirstLiveTest, TheSongWaitsUntilTheRetryQuestionIsAnswered)
{
    const auto info = Prepare({Easy});
    Open("StockList");
    _server.Command("fail SendActionLogAsync 14");
    Open<SingleLivePresenter>([info](Ref<SingleLivePresenter> live) { return live->InitializeAsync(info); });
    _music = FindFirst<SoundManager>();
    AwaitText("重試");
    StepSeconds(5);
    EXPECT_LE(_music->Time, 0);
    Press("重試");
    PlayUntil(1);
}

class LessonPictureTest : protected LessonPicture, public LiveTest {
protected:
    LessonPictureTest() : LiveTest({.Resources = Resources.Folder()}) {}
};

TEST_F(LessonPictureTest, ThePictureIsEnlargedOnANarrowScreen)
{
    Screen::SetSize(1200, 900);
    Start(Prepare({LessonEasy}));
    AwaitText("點擊那條軌道", 60);
    const auto picture = FindFirst<LiveLessonManager>()->GetNode()->Find<TextureImage>();
    EXPECT_NEAR(picture->GetRect()->Width(), 80, 0.01f);
    EXPECT_NEAR(picture->GetRect()->Size().y, 40, 0.01f);
}

TEST_F(LiveModesTest, TheLessonHighlightsTheJudgementLineWhileExplainingIt)
{
    Option::Current().LaneLift = 10;
    Start(Prepare({LessonEasy}));
    const auto light = [](std::string_view name) {
        for (const Ref<Rect>& part : FindFirst<LiveLaneView>()->GetNode()->FindAll<Rect>()) {
            if (part->GetNode()->Name() == name)
                return part;
        }
        return Ref<Rect>();
    };
    EXPECT_FALSE(light("lineHighlight"));
    AwaitText("點擊那條軌道", 60);
    ASSERT_TRUE(light("lineHighlight"));
    EXPECT_NEAR(light("lineHighlight")->WorldPosition().y, light("judgeLine")->WorldPosition().y, 0.001f);
    EXPECT_FALSE(light("sliderHighlight"));
    AwaitText("軌道越靠右", 60);
    EXPECT_FALSE(light("lineHighlight"));
}

TEST_F(LiveModesTest, TheLessonIsSuggestedOnceForEachDifficultyNotYetLearnt)
{
    const auto asks = [](ChartDifficulty difficulty) {
        Task<bool> navigation = LessonNavigator::NavigateAsync(difficulty);
        if (!navigation.IsRunning())
            return false;
        Press("否");
        EXPECT_FALSE(Await(std::move(navigation)));
        return true;
    };
    using enum ChartDifficulty;
    Player::Data->ChartClearInfos.insert_or_assign(
        LessonEasy + 1, std::make_shared<Shared::Objects::ClearInfo>(Shared::Objects::ClearInfo{.ClearCount = 1}));
    EXPECT_FALSE(asks(ChartDifficulty::Easy));
    EXPECT_FALSE(asks(Normal));
    EXPECT_TRUE(asks(Hard));
    EXPECT_FALSE(asks(Hard));
    AssistOption::Current().SetStatusCode(0b1110);
    EXPECT_FALSE(asks(ChartDifficulty::Expert));
}

TEST_F(LiveModesTest, AcceptingTheLessonOpensItsSong)
{
    Open("StockList");
    Task<bool> accepted = LessonNavigator::NavigateAsync(ChartDifficulty::Hard);
    Press("是");
    EXPECT_TRUE(Await(std::move(accepted)));
    AwaitScreen("SingleMusicSelect");
    EXPECT_EQ(TextOf("songName"), MusicMaster::First([](const auto* music) { return music->IsLesson(); })->Name);
}

TEST_F(LiveModesTest, ThePlayersSettingsAreRestoredIfAQuestCannotStart)
{
    const QuestBlockMaster* block = QuestBlockMaster::GetList().front();
    Prepare({block->ChartPrimaryKey});
    Open("Home");
    Option::Current().NoteSpeed = 7.5f;
    Option::Current().Save();
    _server.Command("fail IQuestService/StartAsync2 124");

    Task<> opening = SceneManager::LoadSceneAsync<QuestLivePresenter>(
        [block](Ref<QuestLivePresenter> screen) { return screen->InitializeAsync(block, false); });
    StepUntil([] { return static_cast<bool>(FindFirst<Note>(WithInactive)); });
    EXPECT_EQ(AssistOption::Current().StatusCode(), block->AssistOption()->StatusCode);
    EXPECT_ANY_THROW(Await(std::move(opening)));
    Press("OK");
    AwaitScreen("Home");
    EXPECT_EQ(ToJson(Option::Current()), ToJson(Option::Load()));
    EXPECT_EQ(AssistOption::Current().StatusCode(), 0);
}

TEST_F(LiveModesTest, TowerDancersAreSharedEvenlyAmongTheDecksCharacters)
{
    const auto cards = Player::Data->MainDeckMainCards();
    const auto timesEach = [](const LiveStartInfo::Cards& deck) {
        const std::vector<int> drawn = TowerLivePresenter::DrawDancerClothes(deck);
        std::vector<std::ptrdiff_t> counts;
        for (const int cloth : std::set(drawn.begin(), drawn.end()))
            counts.push_back(std::ranges::count(drawn, cloth));
        return counts;
    };
    EXPECT_THAT(timesEach(cards), testing::ElementsAre(1, 1, 1, 1));
    EXPECT_THAT(timesEach({cards[0], cards[0], cards[0], cards[1]}), testing::ElementsAre(2, 2));
    EXPECT_THAT(timesEach({}), testing::IsEmpty());
}

TEST_F(LiveModesTest, StartingATowerLiveUpdatesTheFloorsStatus)
{
    const auto info = LiveStartTowerInfo::CreateMock();
    const auto floor = info->As<LiveStartTowerInfo>();
    Await(floor->LoadDeckAsync());
    InstallSilentSong(info->ChartIds().front());
    ChangePlayer("veteran 1");
    EXPECT_EQ(floor->Status, TowerStageStatus::Available);
    Open<TowerLivePresenter>([info](Ref<TowerLivePresenter> live) { return live->InitializeAsync(info); });
    EXPECT_EQ(floor->Status, TowerStageStatus::Cleared);
}

} // namespace
