#include "app/tutorial/TutorialNavigator.h"
#include "assets/downloads/RequestException.h"
#include "assets/testing/LocalResources.h"
#include "engine/graphics/Renderer.h"
#include "engine/scene/Scenes.h"
#include "engine/services/standins/ToastStandIn.h"
#include "features/story/chapters/ChapterList.h"
#include "features/story/chapters/ChapterSelectPresenter.h"
#include "framework/adv/ADVAssetLoader.h"
#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"

namespace {

using Shared::Objects::Episode;
using Shared::Objects::EpisodeStatus;
using testing::ElementsAre;
using enum EpisodeStatus;

using StoryScreensTest = ScreenTest;

TEST_F(StoryScreensTest, ReadingAChapterSelectsTheNextChapter)
{
    Open("StoryTop");
    EXPECT_TRUE(Named("newUnitStory"));
    Press("unitStories");
    AwaitScreen("StorySelect");
    Settle();
    Tap(Named("unit4"));
    AwaitText("午後三拍");
    Press("章節選擇");
    AwaitScreen("ChapterSelect");
    Settle();
    EXPECT_THAT(TextsOf("chosenChapter"), ElementsAre("第1話", "四副餐具"));

    PressKey(Key::Enter);
    AwaitText("要閱讀Episode「四副餐具」嗎？");
    // The band's level has already unlocked the second chapter, so the popup offers to play both.
    EXPECT_TRUE(Shows("連續播放之後的章節"));
    Press("無語音");
    StepUntil([] { return bool(Named("page")); });
    Press("menuArrow");
    Press("skip");
    Acknowledge("獲得獎勵！", "關閉");
    AwaitText("早到的人");
    Settle();
    EXPECT_THAT(TextsOf("chosenChapter"), ElementsAre("第2話", "早到的人"));
    ExpectServerAgrees();
}

TEST_F(StoryScreensTest, ChoosingAWithdrawnChapterRemovesItFromTheList)
{
    constexpr int FirstChapter = 140001;
    const auto isWithdrawn = [](const auto& row) { return row.Id == FirstChapter; };
    Open<ChapterSelectPresenter>([](auto screen) { return screen->InitializeUnitEpisodesAsync(1, 4); });
    Press("早到的人");
    StepSeconds(1);
    EditTable<EpisodeMaster>([&](auto& rows) { std::erase_if(rows, isWithdrawn); });
    EditTable<UnitEpisodeMaster>([&](auto& rows) { std::erase_if(rows, isWithdrawn); });
    Press("四副餐具");
    StepSeconds(1);
    EXPECT_THAT(TextsOf("chosenChapter"), ElementsAre("第1話", "四副餐具"));
    PressKey(Key::Enter);
    Acknowledge("開放期間已結束");
    Settle();
    EXPECT_THAT(TextsOf("chosenChapter"), ElementsAre("第2話", "早到的人"));
}

TEST_F(StoryScreensTest, InTheTutorialThePlayerCanChooseTheStoryOfAnyBand)
{
    Player::Data->TutorialPhase = Shared::Objects::TutorialPhase::FinishCardUpgrade;
    Open("StorySelect");
    EXPECT_TRUE(FindFirst<TutorialNavigator>());
    Settle();
    Tap(Named("unit4"));
    AwaitText("午後三拍");
    Press("章節選擇");
    AwaitScreen("ChapterSelect");
    EXPECT_FALSE(FindFirst<TutorialNavigator>());
    EXPECT_THAT(TextsOf("chosenChapter"), ElementsAre("第1話", "四副餐具"));
}

TEST_F(StoryScreensTest, AMissingScriptIsReportedOnlyWhenTheStoryStarts)
{
    struct NoScripts : IAssetLoader {
        Task<Asset> LoadAssetAsync(std::string path, AssetKind) override
        {
            using Orvel::Network::RequestException;
            return FailedTask<Asset>(std::make_exception_ptr(RequestException(RequestException::NotFound, path)));
        }
    };
    Orvel::ADV::ADVAssetLoader::SetLoader(std::make_shared<NoScripts>());
    Open<ChapterSelectPresenter>([](auto screen) { return screen->InitializeUnitEpisodesAsync(1, 4); });
    PressKey(Key::Enter);
    AwaitText("計算中");
    Rest();
    EXPECT_THAT(ToastStandIn::Instance().Requests(), ElementsAre());
    Press("無語音");
    Acknowledge("這則故事現在無法播放。");
    EXPECT_THAT(ToastStandIn::Instance().Requests(), ElementsAre());
    TakeErrors();
}

TEST_F(StoryScreensTest, AScriptDownloadCanBeCancelledWithoutAConnection)
{
    Open<ChapterSelectPresenter>([](auto screen) { return screen->InitializeUnitEpisodesAsync(1, 4); });
    BreakOffAllDownloads();
    PressKey(Key::Enter);
    Press("中斷");
    Acknowledge("無法取得下載容量", "取消");
    TakeErrors();
}

TEST_F(StoryScreensTest, BandsMissingFromTheTablesAreNotShown)
{
    EditTable<UnitMaster>([](auto& units) { units.resize(2); });
    Open("StorySelect");
    EXPECT_TRUE(Named("unit2"));
    EXPECT_FALSE(Named("unit3"));
}

TEST_F(StoryScreensTest, HomeTellsOfNewEpisodesAndLeadsToThem)
{
    Open("Home");
    Player::Data->UnitLevels[4].Value = 2;
    LeaveAndComeBack();
    AwaitText("「休止符」");
    Press("故事");
    AwaitScreen("ChapterSelect");

    Player::Data->UnitLevels[1].Value = Player::Data->UnitLevels[2].Value = 2;
    SceneManager::LoadSceneAsync("Home").Forget();
    AwaitText("地板知道");
    Acknowledge("中午十二點", "關閉");
}

TEST_F(StoryScreensTest, EventChaptersAreListedFromTheirStartDate)
{
    Open("StoryTop");
    Press("eventStories");
    AwaitScreen("EventStorySelect");
    Tap(Named("eventStory"));
    AwaitScreen("ChapterSelect");
    GoBackTo("EventStorySelect");
    EditTable<EpisodeMaster>([](auto& episodes) {
        for (EpisodeMaster& episode : episodes)
            if (episode.Category == EpisodeCategory::Event)
                episode.StartDate = StartDate().AddDays(1);
    });
    LeaveAndComeBack();
    AwaitText("活動結束後，故事會收在這裡。");
}

TEST_F(StoryScreensTest, ALockedChapterShowsItsRequirements)
{
    Open<ChapterSelectPresenter>([](auto screen) { return screen->InitializeUnitEpisodesAsync(1, 4); });
    Press("早到的人");
    StepSeconds(1);
    EXPECT_EQ(TextOf("requirements"), "・閱讀上一話故事");
    const Vector2 touch = CenterOf(Named("chosenChapter"));
    FingerDown(touch);
    StepSeconds(0.1f);
    EXPECT_NE(Named("chosenChapter")->Find<Graphic>()->Tint(), Color::White)
        << "the chapter must change its colour while it is pressed";
    FingerUp(touch);
    Settle();
    EXPECT_FALSE(Shows("Episode播放"));
}

TEST_F(StoryScreensTest, TheFrameIsDarkUntilAChaptersPictureLoads)
{
    Open<ChapterSelectPresenter>([](auto screen) { return screen->InitializeUnitEpisodesAsync(1, 4); });
    // Tests have no pictures to download, so the preview of the chapter is missing here.
    const Color inside = Renderer::Snapshot().ColorAt(CenterOf(Named("preview")));
    EXPECT_LT(std::max({inside.r, inside.g, inside.b}), 0.5f);
}

TEST_F(StoryScreensTest, OnlyTheFirstLockedChapterIsShown)
{
    const auto rows = UnitEpisodeMaster::GetList(1, 2);
    const auto listWith = [&](std::vector<EpisodeStatus> statuses) {
        Player::Data->Episodes.clear();
        for (std::size_t index = 0; index < statuses.size(); ++index)
            Player::Data->Episodes.push_back({EpisodeCategory::Unit, rows[index]->Id, statuses[index]});
        return ChapterList({rows.begin(), rows.end()}, IChapterSelectableEpisodeMasterExtensions::AnyEventPoint);
    };
    const auto shown = [](const ChapterList& list) {
        std::vector<std::pair<int, EpisodeStatus>> result;
        for (const ChapterSelectableEpisode& episode : list.Shown())
            result.emplace_back(episode.Master.ChapterNumber, episode.Status);
        return result;
    };

    const ChapterList list = listWith({ReadCompleted, Unlocked, Unlocked, Locked, Locked});
    EXPECT_THAT(shown(list), ElementsAre(std::pair(3, Locked), std::pair(2, Unlocked), std::pair(1, ReadCompleted)));
    const auto offered = list.PlayableFrom(list.Shown()[1]);
    ASSERT_EQ(offered.size(), 2u);
    EXPECT_EQ(offered[1].Id, rows[2]->Id);

    EXPECT_THAT(shown(listWith({Locked, Locked})), ElementsAre(std::pair(1, Locked)));
    EXPECT_EQ(shown(listWith(std::vector(rows.size(), ReadCompleted))).size(), rows.size());
}

} // namespace
