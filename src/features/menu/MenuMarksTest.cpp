#include "app/header/MenuButtonModule.h"
#include "features/gacha/GachaDrawHelper.h"
#include "live/result/testing/LiveResultTest.h"
#include "master/gacha/GachaMaster.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "shared/api/IMissionService.h"
#include "shared/services/HomeRecords.h"

namespace {

// Home has counted what waits, and since then the player goes from screen to screen by the menu.
class MenuMarksTest : public LiveResultTest {
protected:
    static constexpr int FreeDraw = 105;

    MenuMarksTest() { TestServer::OverlookMissingPictures(); }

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

    static void DrawForFree()
    {
        GachaDrawHelper::ConfirmAndExecuteAsync(GachaDrawMaster::Get(FreeDraw), {}, 0).Forget();
        Press("抽");
        AwaitScreen("GachaAnimation");
        while (SceneManager::CurrentSceneName() != "GachaResult") {
            TapAt({300, 300});
            StepSeconds(0.5f);
        }
        Settle();
    }
};

TEST_F(MenuMarksTest, MissionsCallUntilAllArePaid)
{
    ChangePlayer("veteran 1"); // has done missions and achievements
    Open("Home");
    Open("MissionTop");
    for (const char* screen : {"TutorialMission", "TimeLimitedMission", "ChartMission", "AchievementMission"}) {
        EXPECT_TRUE(IsMarked("missionNews")) << screen;
        Open(screen);
        Open("StockList");
    }
    EXPECT_FALSE(IsMarked("missionNews"));
}

// An event's page leads straight to its missions and to the achievements.
TEST_F(MenuMarksTest, WhoeverIsPaidWithoutTheOverviewIsNotCalledAgain)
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

// What is done after home was seen is in no count of it.
TEST_F(MenuMarksTest, WhatWaitsStillCallsWhenSomethingNewerIsPaid)
{
    ChangePlayer("veteran 1");
    Open("Home");
    for (const char* screen : {"TutorialMission", "TimeLimitedMission", "ChartMission"})
        Open(screen);
    Finish({}); // completes missions of the day and of the week
    Open("TimeLimitedMission");
    Open("StockList");
    EXPECT_TRUE(IsMarked("missionNews")) << "the achievements";
    Open("AchievementMission");
    Open("StockList");
    EXPECT_FALSE(IsMarked("missionNews"));
}

// What was done of a step before it began is in no count either.
TEST_F(MenuMarksTest, WhatWaitsStillCallsWhenAStepIsPaidThatWasDoneAhead)
{
    ChangePlayer("veteran 1"); // has done the last two steps, and lacks one mission of the second
    Open("Home");
    for (const char* screen : {"TutorialMission", "TimeLimitedMission", "ChartMission"})
        Open(screen);
    Await(ApiClient::Create<Shared::Services::IMissionService>().ProcessMissionAsync(
        {Shared::Services::MissionTarget::ChangeLiveSettings}));
    Open("TutorialMission");
    Open("StockList");
    EXPECT_TRUE(IsMarked("missionNews")) << "the achievements";
}

TEST_F(MenuMarksTest, ADrawIsFreeOnce)
{
    EXPECT_TRUE(IsMarked("freeDraw"));
    DrawForFree();
    EXPECT_FALSE(IsMarked("freeDraw"));
}

TEST_F(MenuMarksTest, ADrawThatIsFreeAgainStillCalls)
{
    EditTable<GachaDrawMaster>([](std::vector<GachaDrawMaster>& draws) {
        std::ranges::find(draws, FreeDraw, &GachaDrawMaster::Id)->DrawLimit = 2;
    });
    DrawForFree();
    EXPECT_TRUE(IsMarked("freeDraw"));
}

TEST_F(MenuMarksTest, AnEventCallsForOneLiveADay)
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

TEST_F(MenuMarksTest, TheGuestBooksNewsIsOverOnceItIsRead)
{
    using enum Shared::Services::HomeNotificationType;
    ChangePlayer("veteran 1");
    Open("Home");
    EXPECT_GT(CountOf(MenuButtonModule::Notifications(), GuestBook), 0);
    Open("GuestBook");
    EXPECT_EQ(CountOf(MenuButtonModule::Notifications(), GuestBook), 0);
}

} // namespace
