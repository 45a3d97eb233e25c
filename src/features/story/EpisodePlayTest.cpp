#include "features/story/EpisodePlay.h"

#include "app/links/DeepLinkManager.h"
#include "app/links/GoHome.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/FindWidget.h"
#include "features/story/AdvPlayer.h"
#include "features/story/chapters/ChapterSelectPresenter.h"
#include "features/story/notices/EpisodeUnlockPopup.h"
#include "features/story/player/ADVStarterQZV.h"
#include "features/story/testing/ShortStories.h"
#include "framework/adv/ADVInstanceManager.h"
#include "framework/adv/ADVPlayParams.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/testing/FillTable.h"
#include "master/town/MapMaster.h"
#include "net/testing/ScreenTest.h"
#include "shared/resources/testing/TestResources.h"

namespace {

using Shared::Objects::Episode;
using testing::Contains;
using testing::HasSubstr;

class EpisodePlayTest : public ScreenTest {
protected:
    EpisodePlayTest() { Open("StockList"); }

    static Episode Chapter(int number) { return {EpisodeCategory::Unit, 120000 + number}; }
    static bool IsRead(int number) { return Player::IsEpisodeRead(EpisodeCategory::Unit, Chapter(number).Id); }
    static bool IsStoryOpen() { return bool(Orvel::ADV::ADVInstanceManager::Instance().Current()); }

    static void TurnPages(int count)
    {
        for (; count > 0; --count) {
            StepUntil([] { return bool(Named("page")); });
            StepSeconds(0.2f);
            Tap(Named("page"));
        }
    }

    std::shared_ptr<ShortStories> _stories = ShortStories::Install();
};

TEST_F(EpisodePlayTest, EpisodeRewardsAppearTogetherAtTheEnd)
{
    const int diamonds = Player::GetStockNum(1);
    const auto play = EpisodePlay::PlayAsync({Chapter(1), Chapter(2)}, false);
    TurnPages(2);
    StepUntil([] { return IsRead(1); });
    EXPECT_FALSE(Shows("獲得獎勵！"));
    TurnPages(2);
    Acknowledge("獲得獎勵！", "關閉");
    Await(play);
    EXPECT_EQ(ADVStarterQZV::ReadPages, 2);
    EXPECT_FALSE(ADVStarterQZV::IsSkipped || IsStoryOpen());
    EXPECT_EQ(Player::GetStockNum(1), diamonds + 100);
    ExpectServerAgrees();

    Await(EpisodePlay::PlayAsync({}, false));
    const auto again = EpisodePlay::PlayAsync({Chapter(1)}, false);
    TurnPages(2);
    Await(again);
}

TEST_F(EpisodePlayTest, IfAnEpisodesRewardIsAlreadyOwnedItsReplacementIsShown)
{
    ChangePlayer("give 1 Honor 2");
    const auto play = EpisodePlay::PlayAsync({{EpisodeCategory::Event, 507}}, false);
    TurnPages(2);
    Acknowledge("獲得獎勵！", "關閉");
    Acknowledge("音色貝殼x10", "關閉");
    Await(play);
}

TEST_F(EpisodePlayTest, ASkippedStoryCountsAsRead)
{
    const auto play = EpisodePlay::PlayAsync({Chapter(1)}, false);
    TurnPages(1);
    Press("menuArrow");
    Press("skip");
    Acknowledge("獲得獎勵！", "關閉");
    Await(play);
    EXPECT_TRUE(ADVStarterQZV::IsSkipped && IsRead(1));
    EXPECT_EQ(ADVStarterQZV::ReadPages, 1);
}

TEST_F(EpisodePlayTest, ThePlayerCanStopReadingAfterSkippingAChapter)
{
    const auto skip = [] {
        StepUntil([] { return bool(Named("page")); });
        Press("menuArrow");
        Press("skip");
    };
    const std::vector chapters{Chapter(1), Chapter(2), Chapter(10001), Chapter(10002)};
    const auto play = EpisodePlay::PlayAsync(chapters, false);
    skip();
    AwaitText(chapters[1].Master()->Title);
    EXPECT_FALSE(IsStoryOpen());
    Press("繼續");
    TurnPages(2);
    StepUntil([] { return IsRead(2); });
    skip(); // skips the third chapter, which began without a question because the second was not skipped
    AwaitText(chapters[3].Master()->Title);
    Settle();
    PressKey(Key::Escape);
    Acknowledge("獲得獎勵！", "關閉");
    Await(play);
    EXPECT_TRUE(IsRead(10001));
    EXPECT_FALSE(IsRead(10002) || IsStoryOpen());
    ExpectServerAgrees();
}

TEST_F(EpisodePlayTest, AChapterThatAnUpdateWithdrawsIsNoLongerOffered)
{
    const auto play = EpisodePlay::PlayAsync({Chapter(1), Chapter(2)}, false);
    StepUntil([] { return bool(Named("page")); });
    EditTable<EpisodeMaster>([](auto& episodes) {
        std::erase_if(episodes, [](const EpisodeMaster& episode) { return episode.Id == Chapter(2).Id; });
    });
    Press("menuArrow");
    Press("skip");
    Acknowledge("獲得獎勵！", "關閉");
    Await(play);
}

TEST_F(EpisodePlayTest, ADamagedStoryDoesNotCountAsRead)
{
    bool isHomeAsked = false;
    const auto goHome = [&isHomeAsked] {
        isHomeAsked = true;
        return Task<>();
    };
    _stories->Broken = Chapter(1).ScenarioResourceName();
    EpisodePlay::PlayAsync({Chapter(1), Chapter(2)}, false, goHome).Forget();
    Acknowledge("這則故事現在無法播放。");
    StepSeconds(1);
    EXPECT_THAT(TakeErrors(), Contains(HasSubstr("There is no command 踊る")));
    EXPECT_FALSE(IsRead(1) || IsRead(2) || IsStoryOpen());

    const auto next = EpisodePlay::PlayAsync({{EpisodeCategory::LiveResult, 1}}, false);
    TurnPages(2);
    Await(next);
    EXPECT_FALSE(isHomeAsked);
}

TEST_F(EpisodePlayTest, ThePlayerIsSentHomeIfAnEpisodeCannotBeMarkedAsRead)
{
    for (const auto& [status, message] : {std::pair("124", "活動已結束。"), std::pair("108", "目前無法使用。")}) {
        Open("StockList");
        _server.Command(fmt::format("fail IEpisodeService/ReadEpisodeAsync {}", status));
        EpisodePlay::PlayAsync({Chapter(1), Chapter(2)}, false).Forget();
        TurnPages(2);
        Acknowledge(message);
        AwaitScreen("Home");
        EXPECT_FALSE(IsRead(1) || IsStoryOpen());
    }
}

TEST_F(EpisodePlayTest, ThePopupAboutANewStoryStaysWhenTheRewardsAreClosed)
{
    Open("Home");
    Open<ChapterSelectPresenter>([](auto screen) { return screen->InitializeUnitEpisodesAsync(1, 2); });
    PressKey(Key::Enter);
    PressAll({"continue", "無語音"});
    TurnPages(2);
    StepUntil([] { return IsRead(1); });
    Player::Data->UnitLevels[1].Value = 2;
    _server.Command("fail IEpisodeService/ReadEpisodeAsync 124");
    TurnPages(2);
    Acknowledge("活動已結束。");
    AwaitText("故事解放");
    Acknowledge("獲得獎勵！", "關閉");
    Rest();
    EXPECT_TRUE(Shows("故事解放"));
    EXPECT_GE(FindFirst<EpisodeUnlockPopup>()->GetRect()->WorldBounds().Bottom(),
              FindWidget("關閉")->GetRect()->WorldBounds().Top())
        << "the last line of the popup must not be under its buttons";
    EXPECT_FALSE(DeepLinkManager::Enabled())
        << "links must be disabled, because one would open a question over this popup";
    Press("關閉");
    StepUntil(DeepLinkManager::Enabled);
}

TEST_F(EpisodePlayTest, StoryRewardsAppearEvenIfTheTownOpensInsteadOfHome)
{
    FillTable<MapMaster>({{.Id = 1, .EndDate = Date::Max(), .ForceDefaultMap = true}});
    const auto play = EpisodePlay::PlayAsync({Chapter(1)}, false, GoHomeAsync);
    TurnPages(2);
    AwaitScreen("Map");
    Rest();
    Acknowledge("獲得獎勵！", "關閉");
    Await(play);
}

TEST_F(EpisodePlayTest, AnErrorInATutorialStoryLeadsToTheTitleScreen)
{
    Player::Data->TutorialPhase = Shared::Objects::TutorialPhase::FinishCardUpgrade;
    Open<ChapterSelectPresenter>([](auto screen) { return screen->InitializeUnitEpisodesAsync(1, 2); });
    PressKey(Key::Enter);
    Press("無語音");
    _server.Command("fail IEpisodeService/ReadEpisodeAsync 105");
    TurnPages(2);
    Press("回到標題");
    AwaitScreen("Title");
    StepSeconds(2);
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Title");
}

TEST_F(EpisodePlayTest, InTheTutorialARefusedStoryDoesNotSendThePlayerHome)
{
    const auto expectNoWay = [this](Episode episode) {
        _server.Command("fail IEpisodeService/ReadEpisodeAsync 124");
        const auto play = EpisodePlay::PlayAsync({episode}, false);
        TurnPages(2);
        Acknowledge("活動已結束。");
        Await(play);
        StepSeconds(2);
        EXPECT_EQ(SceneManager::CurrentSceneName(), "StockList");
    };
    expectNoWay({EpisodeCategory::Tutorial, 10200001});
    Player::Data->TutorialPhase = Shared::Objects::TutorialPhase::FinishCardUpgrade;
    expectNoWay(Chapter(1));
}

TEST_F(EpisodePlayTest, AbandoningAStoryRestoresTheMusicVolume)
{
    TestSounds::InstallSheet("bgm/level", {{.LengthMs = Cue::Endless}});
    SoundPlayer::BGM().Play("bgm/level", 0);
    StepSeconds(1);
    const float loudness = TestSounds::OutputLevel();

    const auto play = EpisodePlay::PlayAsync({Chapter(1)}, false);
    TurnPages(1);
    Orvel::ADV::ADVPlayParams::Instance().BgmVolume.Set(0.2f);
    AdvPlayer::Abandon();
    StepUntil([&play] { return !play.IsRunning(); });
    StepSeconds(1);
    EXPECT_GT(loudness, 0);
    EXPECT_FLOAT_EQ(TestSounds::OutputLevel(), loudness);
    EXPECT_TRUE(play.IsCancelled());
    EXPECT_FALSE(IsRead(1) || IsStoryOpen());
}

struct ListedVoices {
    // The voices of the first chapter.
    static constexpr const char* Path = "plain/adv/ondemand/voice/sce_1000120001.acb";

    ListedVoices() { Resources.Publish({{Path, Bytes(100, 7)}}); }

    TestResources Resources;
};

class StoryVoicesTest : protected ListedVoices, public ScreenTest {
protected:
    StoryVoicesTest() : ScreenTest({.Resources = Resources.Folder()}) {}
};

TEST_F(StoryVoicesTest, VoicesAreDownloadedOnlyWhenSwitchedOn)
{
    for (const auto& [choice, isDownloaded] : {std::pair("無語音", false), {"有語音", true}}) {
        Open<ChapterSelectPresenter>([](auto screen) { return screen->InitializeUnitEpisodesAsync(1, 2); });
        PressKey(Key::Enter);
        Press(choice);
        StepUntil([] { return bool(Named("page")); });
        EXPECT_EQ(RevisionManager::Instance()->DownloadedItems().contains(Path), isDownloaded);
        AdvPlayer::Abandon();
        Settle();
    }
    ExpectError("is not a cue sheet");
}

} // namespace
