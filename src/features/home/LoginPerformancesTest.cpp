#include "features/home/LoginPerformances.h"

#include "app/home/HomeNews.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/audio/testing/TestSounds.h"
#include "features/gacha/GachaSaveData.h"
#include "features/home/HomePresenter.h"
#include "features/home/banners/BannerCarousel.h"
#include "features/home/loginbonus/LoginBonusCell.h"
#include "features/home/releases/NewReleaseSaveData.h"
#include "features/music/select/OfferedCharts.h"
#include "framework/PerLogin.h"
#include "framework/adv/character/testing/TestModels.h"
#include "master/gacha/GachaMaster.h"
#include "master/missions/LoginBonusMaster.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/resources/SongKeys.h"

namespace {

class LoginPerformancesTest : public ScreenTest {
protected:
    LoginPerformancesTest()
    {
        TestModels::Install();
        // Marks all gachas as announced. NewMemberAnimationTest covers their announcement.
        GachaSaveData known;
        for (const GachaMaster* gacha : known.GetNeedLoginPerformanceGachaList())
            known.CheckedLoginGachaIDs.insert(gacha->Id);
        known.Save();
        Open("StockList");
        EndLogin();
    }

    // Begins to open home. Does not wait until home is open, because the animations of LoginPerformances come first.
    static void GoHome() { SceneManager::LoadSceneAsync<HomePresenter>().Forget(); }

    static void CountAsNew(std::size_t songs)
    {
        NewReleaseSaveData saveData;
        const auto all = NewReleaseSaveData::ValidMusicMasters();
        for (std::size_t index = songs; index < all.size(); ++index)
            saveData.CheckedLoginMusicIDs.insert(all[index]->Id);
        saveData.Save();
    }
};

TEST_F(LoginPerformancesTest, TheDailyLoginStampsAppearOnceBeforeHome)
{
    constexpr int Anniversary = 10;
    EditTable<LoginBonusMaster>([](auto& bonuses) {
        std::erase_if(bonuses, [](const LoginBonusMaster& bonus) {
            return bonus.Type == LoginBonusType::Campaign && bonus.Id != Anniversary;
        });
    });
    GoHome();
    // First the sheet of the campaign appears, then its reward, and then a tap is needed to go on.
    StepUntil([] {
        EXPECT_FALSE(CanReach(Named("menuButton"))) << "the menu button of the last screen must not be usable";
        return Shows("收取完成");
    });
    Press("關閉");
    AwaitText("點一下，繼續");
    StepSeconds(0.5f);
    TapAt({10, 10});

    StepUntil([] { return bool(Named("everybody")); });
    EXPECT_TRUE(Named("pass")->Find<Label>()->GetNode() && Shows("開通R2XPASS就能領取"));
    // The text ends with the amounts of the rewards that the pass would give on its first four days.
    EXPECT_THAT(TextOf("pass"), testing::EndsWith("x50 x1 x50 x1"));
    EXPECT_FALSE(Named("next"));
    PressBackKey(); // must not act on the previous screen
    Press("skip");
    Press("next");
    AwaitScreen("Home");
    StepSeconds(1);
    EXPECT_FALSE(Named("everybody"));
    ExpectServerAgrees();

    Await(SceneManager::LoadSceneAsync("StockList"));
    Await(SceneManager::LoadSceneAsync<HomePresenter>());
}

TEST_F(LoginPerformancesTest, TheLoginBonusCanContinueWhileItsCharacterStillLoads)
{
    struct SlowModels : TestModels {
        Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override
        {
            co_await Delay(20);
            co_return co_await TestModels::LoadAssetAsync(std::move(path), kind);
        }
    };
    Orvel::Addons::Live2D::Live2DAssetLoader::SetLoader(std::make_shared<SlowModels>());
    for (const char* hurry : {"skip", ""}) {
        Open("LoginBonus");
        const double start = Clock::RealTime();
        if (*hurry)
            Press(hurry);
        StepUntil([] { return CanReach(Named("next")); });
        EXPECT_LT(Clock::RealTime() - start, *hurry ? 2 : 6);
    }
}

TEST_F(LoginPerformancesTest, LoginStampsThatLoadLateAppearAtTheNextVisit)
{
    LoginPerformances::Skip();
    GoHome();
    AwaitScreen("Home");
    EndLogin();
    DateTimeHelper::SetServerTime(DateTimeHelper::Now().AddDays(1));
    _server.Command("clock " + DateTimeHelper::Now().ToString("yyyy-MM-dd HH:mm"));
    _server.Command("delay GetHomeDataAsync 2");
    HomeNews::Refresh();
    Await(SceneManager::LoadSceneAsync("StockList"));
    StepSeconds(3);
    GoHome();
    AwaitText("收取完成");
}

TEST_F(LoginPerformancesTest, HomeOpensEvenIfTheLoginBonusFails)
{
    FillTable<LoginBonusItemMaster>({});
    GoHome();
    AwaitScreen("Home");
    EXPECT_FALSE(TakeErrors().empty());
}

TEST_F(LoginPerformancesTest, ManyNewSongsAppearAsAList)
{
    FillTable<LoginBonusMaster>({});
    EXPECT_THAT(NewReleaseSaveData().GetNeedLoginPerformanceList(), testing::IsEmpty())
        << "for a new account, no song counts as a new release";

    CountAsNew(2);
    GoHome();
    for (int song = 0; song < 2; ++song) {
        Press("next");
        StepSeconds(2);
    }
    AwaitScreen("Home");
    EXPECT_EQ(Named("banners")->Get<BannerCarousel>()->SelectedIndex(), 0)
        << "the banners must not turn while they are covered";

    Open("StockList");
    EndLogin();
    CountAsNew(5);
    GoHome();
    Press("skip");
    StepSeconds(1);
    auto newSongs = NewReleaseSaveData::ValidMusicMasters();
    newSongs.resize(5);
    EXPECT_TRUE(Shows(std::ranges::max(newSongs, {}, &MusicMaster::DefaultOrder)->Name));
    Press("next");
    AwaitScreen("Home");
    EXPECT_THAT(NewReleaseSaveData::Load().GetNeedLoginPerformanceList(), testing::IsEmpty());
}

TEST_F(LoginPerformancesTest, ASongReleasedWhileTheGameRunsIsAnnounced)
{
    static constexpr int Song = 110001;
    const auto isOffered = [] {
        return std::ranges::any_of(OfferedCharts({}),
                                   [](const auto& item) { return item->Master->MusicPrimaryKey == Song; });
    };
    const Date itsDay = DateTimeHelper::Now().AddMinutes(90);
    FillTable<LoginBonusMaster>({});
    EditTable<MusicMaster>(
        [itsDay](auto& songs) { std::ranges::find(songs, Song, &MusicMaster::Id)->StartDate = itsDay; });
    GoHome();
    AwaitScreen("Home");
    EXPECT_FALSE(isOffered());

    _server.Command("clock " + itsDay.AddMinutes(1).ToString("yyyy-MM-dd HH:mm"));
    Open("StockList");
    GoHome();
    AwaitText("『霓虹末班車』");
    Press("next");
    AwaitScreen("Home");
    EXPECT_TRUE(isOffered());
}

TEST_F(LoginPerformancesTest, ALateSongPreviewDoesNotReplaceHomesMusic)
{
    FillTable<LoginBonusMaster>({});
    CountAsNew(1);
    const MusicMaster* song = NewReleaseSaveData::ValidMusicMasters().front();
    TestSounds::InstallSheet(song->MusicFileName(), {{.Id = 1, .LengthMs = 60'000}},
                             SongKeys::InfoOf(song->Id).GetKey());
    _server.Command("delay GetMusicInfoAsync 4");
    GoHome();
    StepUntil([] { return Named("next") && Named("next")->IsActiveInTree(); });
    Named("next")->Get<Button>()->Click();
    AwaitScreen("Home");
    StepSeconds(5);
    EXPECT_NE(SoundPlayer::BGM().CurrentCue().SheetName, song->MusicFileName());
}

TEST(LoginBonusDaysTest, AfterTheLastDayTheLoginBonusStartsAgainFromTheFirst)
{
    constexpr auto DaysFrom = [](int length, int today) {
        std::vector<LoginBonusItemMaster> items;
        std::vector<RewardMaster> rewards;
        for (int day = 1; day <= length; ++day) {
            items.push_back({.LoginBonusPrimaryKey = 1, .Sequence = day, .RewardsPrimaryKey = {day}});
            rewards.push_back({.Id = day, .Category = RewardCategory::Stock, .RewardId = 1, .Amount = day});
        }
        FillTable(rewards);
        FillTable(items);
        FillTable<LoginBonusMaster>({{.Id = 1}});
        const LoginBonusDays days(LoginBonusMaster::Get(1));
        std::vector<int> shown;
        for (int offset = 0; offset < 4; ++offset)
            shown.push_back(days.RewardOf(today + offset).Num);
        return shown;
    };
    EXPECT_THAT(DaysFrom(7, 6), testing::ElementsAre(6, 7, 1, 2));
    EXPECT_THAT(DaysFrom(2, 2), testing::ElementsAre(2, 1, 2, 1));
    EXPECT_THAT(DaysFrom(1, 1), testing::ElementsAre(1, 1, 1, 1));
}

} // namespace
