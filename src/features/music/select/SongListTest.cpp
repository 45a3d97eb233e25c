#include "app/links/CustomHrefCommand.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/TextField.h"
#include "features/music/MusicSelectSaveData.h"
#include "features/music/prepare/SingleMusicSelectPresenter.h"
#include "features/music/select/MusicSelectCarousel.h"
#include "features/music/select/MusicSelectCell.h"
#include "features/music/widgets/ClearRankIcon.h"
#include "features/shop/IAPManager.h"
#include "framework/appbase/Option.h"
#include "master/missions/MissionMaster.h"
#include "master/testing/MadeUpSongs.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"
#include "shared/resources/testing/TestResources.h"

#include <ctime>

namespace {

using Shared::Objects::ClearInfo;
using Shared::Objects::ClearRank;
using testing::Contains;
using testing::ElementsAre;

struct SongListResources {
    TestResources _resources;
};

class SongListTest : protected SongListResources, public ScreenTest {
protected:
    SongListTest() : ScreenTest({.Resources = _resources.Folder()}) {}

    // Adds the songs to the tables of the game and to those of the server. The server needs them because the game asks
    // it for the key that decrypts the sound of each preview.
    void PublishSongs(const std::vector<MadeUpSong>& songs)
    {
        const auto publish = [this]<class... Rows> {
            (_resources.PublishTable(Rows::Select([](const Rows* row) { return *row; })), ...);
        };
        FillSongTables(songs);
        publish.operator()<MusicMaster, MusicMixMaster, ChartMaster, ChartNoteCountMaster>();
        Await(Player::InitializeAsync());
    }

    void MakeSongs(int count)
    {
        std::vector<MadeUpSong> songs;
        for (int index = 0; index < count; ++index)
            songs.push_back({.Id = 101 + index, .Bpm = 127.5f + index, .HasMovie = true});
        PublishSongs(songs);
    }

    static std::string ChosenSong() { return TextOf("songName"); }

    static Ref<MusicSelectCell> CellOf(int musicId)
    {
        for (const Ref<MusicSelectCell>& cell : FindEverywhere<MusicSelectCell>()) {
            if (cell->Model() && cell->Model()->Master->MusicPrimaryKey == musicId && CanReach(cell->GetButton()))
                return cell;
        }
        throw std::runtime_error(fmt::format("Song {} is not in view", musicId));
    }

    static bool HasMark(int musicId, std::string_view name)
    {
        return std::ranges::count(CellOf(musicId)->GetNode()->Branch(ActiveOnly), name,
                                  [](auto node) { return node->Name(); });
    }

    int PreviewsAskedFor() { return std::ranges::count(_server.TakeCalls(), "IMusicService/GetMusicInfoAsync"); }
};

TEST_F(SongListTest, TheScreenRemembersTheSongDifficultyAndView)
{
    MakeSongs(20);
    Open("SingleMusicSelect");
    EXPECT_EQ(ChosenSong(), "曲120");
    Tap(CellOf(118));
    StepSeconds(0.5f);
    Press("Hard");
    for (const char* view : {"tiles", "lines"}) {
        Press("view");
        StepSeconds(0.5f);
        EXPECT_TRUE(Named(view) && HasMark(118, "cursor")) << view;
    }
    Tap(CellOf(117));
    EXPECT_FALSE(HasMark(118, "cursor"));

    LeaveAndComeBack();
    EXPECT_TRUE(Named("lines") && HasMark(117, "cursor"));
    EXPECT_EQ(CellOf(117)->Model()->Master->Difficulty, ChartDifficulty::Hard);
    EXPECT_THAT(TextsOf("detail"), testing::IsSupersetOf({"曲117", "143.5"}));
}

TEST_F(SongListTest, TheOptionForStreamersHidesForbiddenSongsAtOnce)
{
    PublishSongs({{.Id = 101}, {.Id = 102, .CanFairUse = false}});
    Open("SingleMusicSelect");
    EXPECT_EQ(ChosenSong(), "曲102");
    Option::Current().IsShowOnlyFairUseMusic = true; // as if the player had changed it in the menu's settings
    StepSeconds(0.5f);
    EXPECT_EQ(ChosenSong(), "曲101");
}

TEST_F(SongListTest, AnUpdateRemovesAWithdrawnSongFromTheOpenList)
{
    Open("SingleMusicSelect");
    const std::string withdrawn = ChosenSong();
    std::vector<MusicMaster> songs = MusicMaster::Select([](const MusicMaster* row) { return *row; });
    std::erase_if(songs, [&](const MusicMaster& song) { return song.Name == withdrawn; });
    _resources.PublishTable(songs);
    Await(Player::InitializeAsync()); // any call to the server makes the client load the new tables
    Press("Normal");
    StepSeconds(0.5f);
    EXPECT_NE(ChosenSong(), withdrawn);
}

TEST_F(SongListTest, SelectingAWithdrawnSongShowsNoErrorMessage)
{
    MakeSongs(20);
    Open("SingleMusicSelect");
    _resources.PublishTable(std::vector<MusicMaster>{*MusicMaster::Get(120)});
    Tap(CellOf(118));
    StepSeconds(1.5f);
    EXPECT_EQ(PreviewsAskedFor(), 2);
    EXPECT_FALSE(Shows("確認"));
    Tap(CellOf(120));
    StepSeconds(0.5f);
    EXPECT_EQ(ChosenSong(), "曲120");
}

TEST_F(SongListTest, ASongCanBeChosenWhileAnotherPreviewLoads)
{
    MakeSongs(20);
    Open("SingleMusicSelect");
    Tap(CellOf(119));
    PreviewsAskedFor();
    _server.Command("delay GetMusicInfoAsync 0.5");
    StepSeconds(0.9f);
    EXPECT_EQ(PreviewsAskedFor(), 1);
    Tap(CellOf(118));
    StepSeconds(0.5f);
    EXPECT_EQ(ChosenSong(), "曲118");
}

TEST_F(SongListTest, WhileAPreviewLoadsOnlyTheLastTappedSongIsQueued)
{
    MakeSongs(20);
    Open("SingleMusicSelect");
    PreviewsAskedFor();
    _server.Command("delay GetMusicInfoAsync 3");
    for (const int id : {119, 118, 117}) {
        Tap(CellOf(id));
        StepSeconds(0.8f);
    }
    StepSeconds(2);
    EXPECT_EQ(PreviewsAskedFor(), 2);
}

TEST_F(SongListTest, ChoosingADifficultyStillMarksItAfterATableUpdate)
{
    Open("SingleMusicSelect");
    std::vector<MusicMaster> songs = MusicMaster::Select([](const MusicMaster* row) { return *row; });
    songs.front().Name = "改名";
    _resources.PublishTable(songs);
    Await(Player::InitializeAsync()); // any call to the server makes the client load the new tables
    Press("Hard");
    StepSeconds(0.5f);
    EXPECT_TRUE(Named("chosen") && Named("chosen")->IsWithin(*Named("Hard")));
}

TEST_F(SongListTest, ButtonsWorkWhileAnotherFingerHoldsTheWheel)
{
    MakeSongs(20);
    Open("SingleMusicSelect");
    const Vector2 song = CenterOf(CellOf(118));
    const Vector2 hard = CenterOf(Named("Hard"));
    FingerDown(song);
    FingerMove(song + Vector2{0, 100});
    FingerDown(hard, 1);
    FingerUp(hard, 1);
    EXPECT_TRUE(Named("chosen") && Named("chosen")->IsWithin(*Named("Hard")));
}

TEST_F(SongListTest, ThePreviewLoadsOnlyAfterScrollingStops)
{
    MakeSongs(20);
    Open("SingleMusicSelect");
    EXPECT_EQ(PreviewsAskedFor(), 1);
    for (int notch = 0; notch < 4; ++notch) {
        TurnWheel(Named("wheel"), -1);
        StepSeconds(0.3f);
    }
    EXPECT_EQ(PreviewsAskedFor(), 0);
    StepSeconds(1);
    EXPECT_EQ(ChosenSong(), "曲116");
    EXPECT_EQ(PreviewsAskedFor(), 1);
}

TEST_F(SongListTest, TheSongPanelShowsBestResultsAndLockedCharts)
{
    PublishSongs({{.Id = 101, .Category = MusicCategory::Cover}, {.Id = 102, .Levels = {0, 9, 12.5f, 20}}});
    Player::Data->ChartClearInfos.insert_or_assign(
        1022,
        std::make_shared<ClearInfo>(ClearInfo{.MaxCombo = 77, .SoloScore = 123456, .ClearRank = ClearRank::Normal}));
    Open("SingleMusicSelect");
    EXPECT_TRUE(HasMark(101, "notOwned") && Shows("取得樂曲") && !Shows("決定"));

    Press("Normal");
    Tap(CellOf(102));
    StepSeconds(0.5f);
    EXPECT_THAT(TextsOf("results"), testing::IsSupersetOf({"123456", "77", "CLEAR"}));
    EXPECT_THAT(TextsOf("Hard"), Contains("12+"));
    EXPECT_FALSE(Named("Easy")->Get<Button>()->IsInteractable());

    Press("Expert");
    EXPECT_TRUE(Shows("通關等級20以上的歌曲"));
    EXPECT_FALSE(Labelled("決定")->FindAbove<Button>()->IsInteractable());
}

// Some players cannot tell the two stars apart by their colours.
TEST_F(SongListTest, TheStarsOfAFullComboAndOfAClearDifferInShape)
{
    PublishSongs({{.Id = 101}});
    for (const auto& [chart, rank] : {std::pair(1011, ClearRank::Normal), std::pair(1012, ClearRank::FullCombo)})
        Player::Data->ChartClearInfos.insert_or_assign(chart,
                                                       std::make_shared<ClearInfo>(ClearInfo{.ClearRank = rank}));
    Open("SingleMusicSelect");
    const auto stars = CellOf(101)->GetNode()->FindAll<ClearRankStarsIcon>().at(0)->GetNode()->FindAll<Image>();
    EXPECT_NE(stars.at(0)->GetPicture(), stars.at(1)->GetPicture());
}

TEST_F(SongListTest, TheRewardButtonWorksOnlyForChartsWithAchievements)
{
    PublishSongs({{.Id = 101}});
    FillTable<AchievementMaster>({{.Id = 1, .GroupId = static_cast<int>(ChartDifficulty::Normal)}});
    Open("SingleMusicSelect");
    for (const auto& [difficulty, canOpen] : {std::pair("Easy", false), {"Normal", true}, {"Hard", false}}) {
        Press(difficulty);
        EXPECT_EQ(Named("achievements")->Get<Button>()->IsInteractable(), canOpen) << difficulty;
    }
}

TEST_F(SongListTest, AnUnknownSongCategoryDoesNotBlockOtherSongs)
{
    PublishSongs({{.Id = 101}, {.Id = 102, .Category = MusicCategory(6)}});
    Open("SingleMusicSelect");
    EXPECT_TRUE(HasMark(102, "notOwned"));
    EXPECT_EQ(ChosenSong(), "曲101");
    EXPECT_TRUE(Shows("決定"));
}

TEST_F(SongListTest, TheButtonForUnlockingASongIsDisabledInARoom)
{
    const MusicMaster* song = MusicMaster::FirstOrDefault(
        [](const MusicMaster* music) { return music->IsValidTerm() && music->GetUnlockInfo().second; });
    ASSERT_TRUE(song);
    MusicSelectSaveData saveData = MusicSelectSaveData::Load();
    saveData.SelectedChartId = ChartMaster::Get(song->Id, ChartDifficulty::Easy)->Id;
    saveData.Save();
    for (const auto& [screen, canLeave] : {std::pair("SingleMusicSelect", true), {"MultiMusicSelect", false}}) {
        Open(screen);
        EXPECT_TRUE(Shows(song->GetUnlockInfo().first)) << screen;
        EXPECT_EQ(Named("getSong")->Get<Button>()->IsInteractable(), canLeave) << screen;
    }
}

TEST_F(SongListTest, TheLivePassUnlocksShopSongs)
{
    PublishSongs({{.Id = 101, .Category = MusicCategory::Cover}});
    const ClearInfo results{.SoloScore = 123456, .ClearRank = ClearRank::Normal, .TechnicalScore = 987};
    Player::Data->ChartClearInfos.insert_or_assign(1011, std::make_shared<ClearInfo>(results));
    Open("SingleMusicSelect");
    EXPECT_FALSE(Named("scoreType") || Shows("決定"));

    _server.Command("subscribe 1 99");
    Await(IAPManager::GetInstanceAsync(/*forceUpdate*/ true));
    LeaveAndComeBack();
    EXPECT_TRUE(Shows("決定") && !HasMark(101, "notOwned"));
    Tap(Named("scoreType"));
    Press("view");
    LeaveAndComeBack();
    EXPECT_THAT(TextsOf("results"), Contains("987"));
}

TEST_F(SongListTest, ThePlayerCanResetAFilterThatMatchesNoSong)
{
    MakeSongs(3);
    Open("SingleMusicSelect");
    Press("sortAndFilter");
    StepSeconds(0.5f);
    Press("配樂");
    EXPECT_TRUE(Shows("沒有符合條件的樂曲。") && !Named("detail"));

    LeaveAndComeBack();
    Press("恢復預設");
    PressBackKey();
    StepSeconds(0.5f);
    EXPECT_EQ(ChosenSong(), "曲103");
    EXPECT_TRUE(CanReach(Labelled("決定")->FindAbove<Button>()));
}

TEST_F(SongListTest, ARefusedFavoriteChangeIsReverted)
{
    Open("SingleMusicSelect");
    const int musicId = ChartMaster::Get(MusicSelectSaveData::Load().SelectedChartId)->MusicPrimaryKey;
    EXPECT_TRUE(Player::IsOwnedMusic(MusicMaster::Get(musicId)));
    Press("addFavorite");
    Press("list2");
    Fill(Named("name2")->Find<TextField>(), "下樓用");
    Press("OK");
    StepSeconds(0.5f);
    EXPECT_TRUE(HasMark(musicId, "favorite"));

    _server.Command("fail IMusicService/SetMusicFavoriteStatusAsync 124");
    Press("editFavorite");
    Press("list2");
    Press("OK");
    Acknowledge("現在不是開放期間。");
    StepSeconds(0.5f);
    EXPECT_TRUE(HasMark(musicId, "favorite"));
    Await(Player::InitializeAsync());
    EXPECT_EQ(Player::Data->MusicFavoriteDecks.at(1).Name, "下樓用");
    EXPECT_THAT(Player::Data->MusicFavoriteDecks.at(1).MusicIds, ElementsAre(musicId));
}

TEST_F(SongListTest, AMusicVideoCanBeEnabledOnlyIfOwned)
{
    MakeSongs(1);
    Open("SingleMusicSelect");
    Press("movieMode");
    Acknowledge("MV尚未解放。", "關閉");
    EXPECT_TRUE(Shows("MV OFF"));

    Player::Data->Inventory.Movies.insert(101);
    Press("movieMode");
    EXPECT_TRUE(Shows("MV ON"));
    EXPECT_TRUE(MovieModeSaveData::Load().OnMusicIds.contains(101));
}

TEST_F(SongListTest, ALinkToASongShowsOnlyThatSong)
{
    MakeSongs(3);
    Open("Home");
    CustomHrefCommand::Execute("scene:SingleMusicSelect,102,2");
    AwaitScreen("SingleMusicSelect");
    EXPECT_EQ(FindFirst<MusicSelectCarousel>()->Count(), 1);
    EXPECT_EQ(CellOf(102)->Model()->Master->Difficulty, ChartDifficulty::Normal);
    EXPECT_FALSE(Named("view") || Named("sortAndFilter"));

    FingerDown(CenterOf(CellOf(102)));
    AwaitText("樂曲詳細");
}

// Measures the CPU time of this thread, which hardly depends on how busy the machine is. The limits are about ten times
// the usual values. Code that searches a whole table for each song exceeds them.
TEST_F(SongListTest, AThousandSongsOpenAndScrollQuickly)
{
    const auto millisecondsOf = [](auto work) {
        timespec before, after;
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &before);
        work();
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &after);
        return 1e3 * (after.tv_sec - before.tv_sec) + 1e-6 * (after.tv_nsec - before.tv_nsec);
    };
    MakeSongs(1000);
    Open("SingleMusicSelect");
    GoBackTo("Home");

    const double opening = millisecondsOf([] {
        CustomHrefCommand::Execute("scene:SingleMusicSelect");
        AwaitScreen("SingleMusicSelect");
    });
    constexpr int Frames = 120;
    FindFirst<MusicSelectCarousel>()->ScrollTo(40, Frames / 60.f, Ease::Linear);
    const double frame = millisecondsOf([] { Step(Frames); }) / Frames;

    RecordProperty("milliseconds", fmt::format("{:.0f} to open, {:.2f} a frame", opening, frame));
    EXPECT_EQ(ChosenSong(), "曲1060");
    EXPECT_LT(opening, 1000);
    EXPECT_LT(frame, 10);
}

} // namespace
