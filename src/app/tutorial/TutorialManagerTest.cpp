// Tests the steps of the tutorial with the real server. The stories and some screens are replaced.

#include "app/tutorial/TutorialManager.h"

#include "app/links/DeepLinkManager.h"
#include "assets/downloads/DownloadModule.h"
#include "assets/downloads/FileDownloader.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/testing/LocalResources.h"
#include "core/Places.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/services/standins/SilentStandIns.h"
#include "framework/analytics/EventTracker.h"

#include "features/options/AssistOption.h"
#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/ADVInstanceManager.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/scene/ModuleBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/scene/testing/StandIns.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/music/MusicMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/LoggedInTest.h"
#include "server/store/Database.h"
#include "shared/resources/testing/TestResources.h"

namespace {

using Shared::Objects::TutorialPhase;
using testing::ElementsAre;
using testing::IsEmpty;
using enum TutorialPhase;

std::vector<std::string> shown;

// Replaces each story by a black screen for one second, and records which stories are played.
struct StoryStandIns : IAssetLoader {
    Task<Asset> LoadAssetAsync(std::string path, AssetKind) override
    {
        const std::size_t mark = path.find("sce_90");
        if (mark == path.npos)
            return DoneTask(Asset());
        if (Orvel::ADV::ADVInstanceManager::Instance().Current())
            shown.push_back("story " + path.substr(mark + 6, 8));
        return DoneTask(Asset(std::string("{ Main\n［待：1］\n}")));
    }
};

struct ClubCustomizeStandIn : ModuleBase {
    Task<> InitializeAsync() override { return TutorialManager::OnLoadClubTutorialScene(); }
};

struct TutorialMissionStandIn : ModuleBase {};

void RegisterStandIns()
{
    Orvel::ADV::ADVAssetLoader::SetLoader(std::make_shared<StoryStandIns>());
    StandIns::Screen<ClubCustomizeStandIn>("ClubCustomize");
    StandIns::Screen<TutorialMissionStandIn>("TutorialMission");
}

struct OwnResources {
    TestResources _resources;
};

class TutorialManagerTest : protected OwnResources, public LoggedInTest {
protected:
    TutorialManagerTest() : LoggedInTest({.Phase = Start, .Resources = _resources.Folder()})
    {
        RegisterStandIns();
        Await(SceneManager::DebugStartAsync("TutorialMission"));
    }

    void SetPhase(TutorialPhase phase) { ChangePlayer("tutorial 1 " + EnumName(phase)); }

    static void DownloadAll()
    {
        for (const DownloadFile& file : RevisionManager::Instance()->GetUpdateBatchFiles())
            Await(RevisionManager::Instance()->DownloadAsync(file.Path));
    }

    // Waits until no story is playing. For example, the club starts a story when it has opened.
    static void AwaitEndOfStory()
    {
        Settle();
        StepUntil([] { return !Orvel::ADV::ADVInstanceManager::Instance().Current(); });
        Settle();
    }

    static bool IsDownloaded(const std::string& path)
    {
        return RevisionManager::Instance()->DownloadedItems().contains(path);
    }

    // Makes `call` fail at the end of the main tutorial, presses the error message's button that leads back to the
    // title, and expects the title screen.
    void GoBackToTitleWhenFails(const std::string& call)
    {
        DownloadAll();
        SetPhase(FinishGacha);
        _server.Command("fail " + call + " 13");
        const Task<> finish = TutorialManager::FinishBeginningAsync();
        Press("回到標題");
        Await(finish);
        EXPECT_EQ(SceneManager::CurrentSceneName(), "Title");
    }

    static std::vector<std::int64_t> ReportedActions()
    {
        Settle();
        std::vector<std::int64_t> ids;
        Server::Database store(Places::Data() / "server/game.sqlite");
        for (const auto& [id] : store.Select<std::int64_t>("SELECT id FROM action_logs WHERE type = 5 ORDER BY rowid"))
            ids.push_back(id);
        return ids;
    }
};

TEST_F(TutorialManagerTest, ThePhaseNeverMovesBackwards)
{
    EventTracker::Initialize();
    SetPhase(FinishAssistOption);
    StepSeconds(1);
    AnalyticsStandIn::Instance().TakeRequests();

    TutorialManager::UpdatePhase(FinishNameInput);
    EXPECT_EQ(Player::Data->TutorialPhase, FinishAssistOption);
    EXPECT_THAT(AnalyticsStandIn::Instance().Requests(), ElementsAre("LogEvent T2_REGISTER"));

    _server.Command("tutorial 1 FinishBeginning");
    Await(TutorialManager::UpdateServerPhaseAsync(FinishCardUpgrade));
    EXPECT_EQ(Player::Data->TutorialPhase, FinishBeginning);
    EXPECT_FALSE(TutorialManager::IsTutorial());
}

TEST_F(TutorialManagerTest, ANewPlayerEntersANameThenReadsAStoryThenChoosesASong)
{
    const Date never(2099, 1, 1);
    _resources.PublishTable<TutorialMusicMaster>({{.Id = 110001, .Order = 3, .EndDate = never},
                                                  {.Id = 120001, .Order = 2},
                                                  {.Id = 130001, .Order = 1, .EndDate = never}});
    SetPhase(Start);

    const Task<> start = TutorialManager::StartGameAsync();
    Press("之後");
    StepUntil([] { return Shows("名牌"); });
    PressBackKey(); // leaves the text field
    PressBackKey(); // presses the popup's only button
    Await(start);
    EXPECT_THAT(shown, ElementsAre("story 10200001"));
    EXPECT_TRUE(Shows("霓虹末班車") && Shows("雷聲彩排") && !Shows("雨夜訊號"));
    AwaitText("選擇樂曲難易度後按下「決定」。");
    EXPECT_THAT(ReportedActions(), ElementsAre(100'000'001, 200'000'000));
    EXPECT_THAT(RevisionManager::Instance()->GetUpdateBatchFiles(), testing::Not(IsEmpty()));
}

TEST_F(TutorialManagerTest, TheNameFormWaitsUntilTheRetryMessageHasClosed)
{
    SetPhase(Start);
    const Task<> start = TutorialManager::StartGameAsync();
    _server.Command("fail SendActionLogAsync 14");
    Press("之後");
    AwaitText("重試");
    StepSeconds(1);
    EXPECT_FALSE(Shows("名牌"));
    Press("重試");
    StepUntil([] { return Shows("名牌"); });
    PressBackKey(); // leaves the text field
    PressBackKey(); // presses the popup's only button
    Await(start);
}

TEST_F(TutorialManagerTest, WithoutTutorialSongsThePlayerChoosesAnOwnedSong)
{
    _resources.PublishTable<TutorialMusicMaster>({{.Id = 110001}});
    SetPhase(FinishNameInput);
    const Task<> start = TutorialManager::StartGameAsync();
    Press("之後");
    Await(start);
    Settle();
    EXPECT_TRUE(Shows(MusicMaster::Get(110001)->Name));
    EXPECT_FALSE(Shows(MusicMaster::Get(220001)->Name))
        << "a song that the player does not own must not be offered, because the server would refuse it";
    Press("決定");
    Settle();
    EXPECT_EQ(SceneManager::CurrentSceneName(), "LiveDeckSelect");
}

TEST_F(TutorialManagerTest, AfterTheFirstLiveThePlayerChoosesAssistOptions)
{
    DownloadAll();
    SetPhase(FinishLive);
    const Task<> start = TutorialManager::StartGameAsync();
    AssistOption::Current().Tap = AssistOption::Current().Slider = true;
    Press("完成");
    Await(start);
    EXPECT_THAT(shown, ElementsAre("story 10300001"));
    EXPECT_THAT(ReportedActions(), ElementsAre(600'000'000, 700'000'010));
    EXPECT_EQ(Player::Data->TutorialPhase, FinishAssistOption);
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Home");
    AwaitEndOfStory();
}

TEST_F(TutorialManagerTest, ReturningToTheTitleKeepsTheTutorialsPhase)
{
    DownloadAll();
    SetPhase(FinishLive);
    _server.Command("fail SendActionLogAsync 14");
    const Task<> start = TutorialManager::StartGameAsync();
    AwaitText("回到標題");
    StepSeconds(1);
    Press("回到標題");
    StepSeconds(5);
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Title");
    EXPECT_EQ(Player::Data->TutorialPhase, FinishLive);
}

TEST_F(TutorialManagerTest, TheGameOpensTheScreenOfTheCurrentPhase)
{
    const auto expectOpens = [this](TutorialPhase phase, const char* scene) {
        SetPhase(phase);
        Await(TutorialManager::StartGameAsync());
        EXPECT_EQ(SceneManager::CurrentSceneName(), scene) << EnumName(phase);
        AwaitEndOfStory();
    };
    // In the first four phases, the player is not asked about a download, although there are files to download.
    expectOpens(None, "Home");
    expectOpens(StartClub, "Club");
    expectOpens(FinishBeginning, "Home");
    expectOpens(FinishMusicShop, "Club");
    DownloadAll(); // otherwise the player would be asked about the download in the phases below
    expectOpens(FinishUnitStory, "TutorialMission");
    expectOpens(FinishCardUpgrade, "Home");
    expectOpens(FinishGacha, "TutorialMission");
}

TEST_F(TutorialManagerTest, TutorialStoriesPlayOnlyDuringTheTutorial)
{
    SetPhase(FinishCardUpgrade);
    Await(TutorialManager::PlayAdvAsync(TutorialAdvSubId::FinishCardUpgradeMissionTop));
    SetPhase(FinishBeginning);
    Await(TutorialManager::PlayAdvAsync());
    SetPhase(FinishCustomize); // in this phase, the mission screen has no story to play
    Await(TutorialManager::PlayAdvAsync(TutorialAdvSubId::FinishCardUpgradeMissionTop));
    EXPECT_THAT(shown, ElementsAre("story 10500002"));
}

TEST_F(TutorialManagerTest, AStoryMissingFromTheTablesIsPlayedAnyway)
{
    EditTable<EpisodeMaster>([](auto& rows) {
        std::erase_if(rows, [](const auto& row) { return row.Category == EpisodeCategory::Tutorial; });
    });
    SetPhase(FinishCardUpgrade);
    Await(TutorialManager::PlayAdvAsync(TutorialAdvSubId::FinishCardUpgradeMissionTop));
    EXPECT_THAT(shown, ElementsAre("story 10500002"));
}

TEST_F(TutorialManagerTest, OpeningAClubScreenStartsTheClubTutorialFirst)
{
    SetPhase(FinishBeginning);
    SceneManager::LoadSceneAsync("ClubCustomize").Forget();
    StepUntil([] { return SceneManager::CurrentSceneName() == "Club"; });
    AwaitEndOfStory();
    EXPECT_FALSE(SceneManager::ExistsInStack(Type::Of<ClubCustomizeStandIn>()));

    SetPhase(StartClub);
    Await(SceneManager::LoadSceneAsync("ClubCustomize"));
}

TEST_F(TutorialManagerTest, FailedServerCallsDoNotStopTheTutorial)
{
    DownloadAll();
    SetPhase(FinishGacha);
    _server.Command("fail PingAsync 2");
    Await(TutorialManager::FinishBeginningAsync());
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Home");

    SetPhase(FinishMusicShop);
    _server.Command("fail ProcessTutorialPhaseAsync 2");
    Await(TutorialManager::StartGameAsync());
    AwaitEndOfStory();
    Press("backButton");
    StepUntil([] { return SceneManager::CurrentSceneName() == "Home"; });
    EXPECT_FALSE(TutorialManager::IsTutorial()) << "the tutorial must be over";
    TakeErrors();
}

// The link opens the player's own club. If this happened at once, the tutorial of the club would start during the last
// story of the main tutorial.
TEST_F(TutorialManagerTest, ALinkReceivedDuringTheLastStoryWaitsForHome)
{
    DownloadAll();
    SetPhase(FinishGacha);
    DeepLinkManager::SetEnabled(true);
    const Task<> finish = TutorialManager::FinishBeginningAsync();
    StepUntil([] { return bool(Orvel::ADV::ADVInstanceManager::Instance().Current()); });
    DeepLinkManager::ParseURL("r2vx://?"
                              + DeepLinkManager::CreateQueryString(DeepLinkManager::DeepLinkTarget::Club, ""));
    DeepLinkManager::Execute();
    StepSeconds(0.5f);
    EXPECT_FALSE(Shows("要去"));
    Await(finish);
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Home");
    AwaitText("要去");
}

TEST_F(TutorialManagerTest, ThePlayerCanReturnToTheTitleIfTheTutorialCannotEnd)
{
    GoBackToTitleWhenFails("PingAsync");
}

// Help pages follow the last story of the tutorial. If an error in this story leads back to the title screen, the help
// pages must not open: the title screen would close them immediately, and they would never be shown again.
TEST_F(TutorialManagerTest, LeavingTheLastStoryDoesNotFinishTheTutorial)
{
    FillTable<EpisodeMaster>({{.Category = EpisodeCategory::Tutorial, .Id = 10800001}});
    GoBackToTitleWhenFails("ReadEpisodeAsync");
    EXPECT_THAT(ReportedActions(), IsEmpty());
}

TEST_F(TutorialManagerTest, AllFilesAreDownloadedWhenTheMainTutorialEnds)
{
    DownloadAll();
    _resources.Publish({{"plain/a", Bytes(10)},
                        {"plain/b", Bytes(10)},
                        {"ondemand/tips/FinishBeginningTutorial_00.jpg", LocalResources::Png(4, 2)},
                        {"ondemand/tips/FinishBeginningTutorial_01.jpg", std::nullopt}});
    FileDownloader::RetryConfirm = [](auto) { return DoneTask(true); };
    SetPhase(FinishGacha);
    for (int attempt = 0; attempt < 20; ++attempt)
        _server.Command("file plain/b missing");

    const Task<> start = TutorialManager::StartGameAsync();
    Press("OK");
    Await(start);
    {
        const auto story = InputBlockController::BlockWithUsing();
        StepSeconds(20);
        EXPECT_FALSE(FindFirst<DownloadModule>()) << "the download must stay hidden while the story plays";
    }
    EXPECT_TRUE(IsDownloaded("plain/a") && !IsDownloaded("plain/b"));

    const Task<> finish = TutorialManager::FinishBeginningAsync();
    Press("關閉");
    _server.Command("mend");
    Await(finish, 3);
    EXPECT_THAT(shown, ElementsAre("story 10800001"));
    EXPECT_THAT(ReportedActions(), ElementsAre(100'000'000, 1'400'000'000));
    EXPECT_TRUE(IsDownloaded("plain/b"));
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Home");
    TakeErrors();
}

} // namespace
