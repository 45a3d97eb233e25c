#include "app/header/MenuButtonModule.h"
#include "features/gacha/GachaDrawHelper.h"
#include "live/result/testing/LiveResultTest.h"
#include "master/gacha/GachaMaster.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "shared/api/IMissionService.h"
#include "shared/services/HomeRecords.h"

namespace {

// Tests the marks in the menu that point to something new, such as rewards to collect. When the home screen opens, the
// server tells the game how many new things there are. In these tests the player does not go back to home, so the game
// itself has to keep the marks up to date.
class MenuMarksTest : public LiveResultTest {
protected:
    static constexpr int FreeDraw = 105, NewcomersFreeDraw = 602;

    static bool IsMarked(std::string_view mark)
    {
        Press("menuButton");
        AwaitText("前往");
        Rest();
        const bool isMarked = static_cast<bool>(Named(mark));
        PressBackKey();
        Rest();
        return isMarked;
    }

    static void DrawForFree(int drawId)
    {
        GachaDrawHelper::ConfirmAndExecuteAsync(GachaDrawMaster::Get(drawId), {}, 0).Forget();
        Press("抽");
        AwaitScreen("GachaAnimation");
        while (SceneManager::CurrentSceneName() != "GachaResult") {
            TapAt({300, 300});
            StepSeconds(0.5f);
        }
        Settle();
    }
};

TEST_F(MenuMarksTest, TheMissionMarkStaysUntilAllRewardsAreCollected)
{
    ChangePlayer("veteran 1"); // a player with completed missions and achievements whose rewards are waiting
    Open("Home");
    Open("MissionTop");
    for (const char* screen : {"TutorialMission", "TimeLimitedMission", "ChartMission", "AchievementMission"}) {
        EXPECT_TRUE(IsMarked("missionNews")) << screen;
        Open(screen);
        Open("StockList");
    }
    EXPECT_FALSE(IsMarked("missionNews"));
}

// The player may reach the screens of the missions without opening the overview (MissionTop), for example from an
// event's page.
TEST_F(MenuMarksTest, TheMissionMarkDisappearsAfterOpeningEachMissionScreen)
{
    ChangePlayer("veteran 1");
    Open("Home");
    Open("StockList");
    for (const char* screen : {"TutorialMission", "TimeLimitedMission", "ChartMission", "AchievementMission"}) {
        EXPECT_TRUE(IsMarked("missionNews")) << screen;
        Open(screen);
        Open("StockList");
    }
    EXPECT_FALSE(IsMarked("missionNews"));
}

// The server counted the waiting rewards when home was opened. Rewards of missions that were completed later are not in
// that count, so collecting them must not lower it.
TEST_F(MenuMarksTest, CollectingNewerRewardsKeepsTheMarkForOlderRewards)
{
    ChangePlayer("veteran 1");
    Open("Home");
    for (const char* screen : {"TutorialMission", "TimeLimitedMission", "ChartMission"})
        Open(screen);
    Finish({}); // plays a live, which completes daily and weekly missions
    Open("TimeLimitedMission");
    Open("StockList");
    EXPECT_TRUE(IsMarked("missionNews"))
        << "the button must stay marked, because an achievement still waits for its reward";
    Open("AchievementMission");
    Open("StockList");
    EXPECT_FALSE(IsMarked("missionNews"));
}

// The tutorial missions come in steps. The server's count of waiting rewards leaves out missions that were completed
// before their step began. So the game must not lower this count when the player collects the rewards of such missions.
TEST_F(MenuMarksTest, RewardsForMissionsCompletedEarlyDoNotClearTheMissionMark)
{
    // In the second step of the tutorial missions, this player only has to change the live settings. Some missions
    // of later steps are already complete.
    ChangePlayer("veteran 1");
    Open("Home");
    for (const char* screen : {"TutorialMission", "TimeLimitedMission", "ChartMission"})
        Open(screen);
    Await(ApiClient::Create<Shared::Services::IMissionService>().ProcessMissionAsync(
        {Shared::Services::MissionTarget::ChangeLiveSettings}));
    Open("TutorialMission");
    Open("StockList");
    EXPECT_TRUE(IsMarked("missionNews"))
        << "the button must stay marked, because an achievement still waits for its reward";
}

TEST_F(MenuMarksTest, TheFreeDrawMarkDisappearsAfterTheLastFreeDraw)
{
    DrawForFree(NewcomersFreeDraw);
    EXPECT_TRUE(IsMarked("freeDraw"));
    DrawForFree(FreeDraw);
    EXPECT_FALSE(IsMarked("freeDraw"));
}

TEST_F(MenuMarksTest, ARepeatableFreeDrawKeepsItsMark)
{
    EditTable<GachaDrawMaster>([](std::vector<GachaDrawMaster>& draws) {
        std::ranges::find(draws, FreeDraw, &GachaDrawMaster::Id)->DrawLimit = 2;
    });
    DrawForFree(NewcomersFreeDraw);
    DrawForFree(FreeDraw);
    EXPECT_TRUE(IsMarked("freeDraw"));
}

TEST_F(MenuMarksTest, TheEventMarkDisappearsAfterALive)
{
    const auto calls = [] {
        Open("LiveModeSelect");
        Rest(1);
        return static_cast<bool>(Named("eventNews"));
    };
    EXPECT_TRUE(calls());
    Finish({});
    EXPECT_FALSE(calls());
}

TEST_F(MenuMarksTest, OpeningTheGuestBookClearsItsNotification)
{
    using enum Shared::Services::HomeNotificationType;
    ChangePlayer("veteran 1");
    Open("Home");
    EXPECT_GT(CountOf(MenuButtonModule::Notifications(), GuestBook), 0);
    Open("GuestBook");
    EXPECT_EQ(CountOf(MenuButtonModule::Notifications(), GuestBook), 0);
}

} // namespace
