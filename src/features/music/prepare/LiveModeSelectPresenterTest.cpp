#include "features/music/prepare/LiveModeSelectPresenter.h"

#include "features/events/common/EventStarter.h"
#include "master/events/EventMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"
#include "shared/helpers/DateTimeHelper.h"

namespace {

class LiveModeSelectPresenterTest : public ScreenTest {
protected:
    // Opens the screen with an event that closes in `daysToClose` days, less one minute. After that, its results are
    // counted for one day, and shown for another.
    static void OpenWithEvent(int daysToClose)
    {
        const Date close = DateTimeHelper::Now().AddDays(daysToClose).AddSeconds(-60);
        FillTable<EventMaster>({{.Id = 2,
                                 .StartDate = close.AddDays(-9),
                                 .ReceptionCloseDate = close,
                                 .ResultAnnouncementDate = close.AddDays(1),
                                 .EndDate = close.AddDays(2)}});
        Open<LiveModeSelectPresenter>();
        StepSeconds(1);
    }
};

TEST_F(LiveModeSelectPresenterTest, TheFreeLiveButtonOpensTheSongSelection)
{
    Open("Home");
    Press("LIVE");
    Press("freeLive");
    AwaitScreen("SingleMusicSelect");
    GoBackTo("LiveModeSelect");
}

TEST_F(LiveModeSelectPresenterTest, TheEventPanelShowsTheEventsCurrentPhase)
{
    for (const auto& [daysToClose, text] :
         {std::pair{-2, "今晚沒有活動"}, {-1, "結果發表！"}, {0, "統計中！"}, {1, "活動LIVE"}}) {
        OpenWithEvent(daysToClose);
        EXPECT_TRUE(Shows(text)) << text;
        EXPECT_EQ(Shows("活動LIVE"), daysToClose > 0);
        GoBackTo("Home");
    }
}

TEST_F(LiveModeSelectPresenterTest, ANewEventAppearsWithoutARestart)
{
    Open("Home");
    _server.Command("clock " + DateTimeHelper::Now().AddDays(7).ToString("yyyy-MM-dd HH:mm"));
    DateTimeHelper::SetServerTime(DateTimeHelper::Now().AddDays(7));
    StepSeconds(1);
    Press("LIVE");
    AwaitScreen("LiveModeSelect");
    StepSeconds(1);
    EXPECT_FALSE(Shows("今晚沒有活動"));
}

TEST_F(LiveModeSelectPresenterTest, TheCurrentEventOffersItsOwnLiveModes)
{
    const struct {
        EventType Event;
        const char* Button;
        const char* Screen;
    } cases[] = {
        {EventType::Medley, "soloMedley", "EventMedleySelect"}, {EventType::Medley, "multiMedley", "MultiRoomSelect"},
        {EventType::Raid, "raidSolo", "RaidBossSelect"},        {EventType::Raid, "raidMulti", "RaidBossSelect"},
        {EventType::Bingo, "battle", "MultiRoomSelect"},        {EventType::Poker, "eventLive", "SingleMusicSelect"},
    };
    Open("Home");
    for (const auto& [event, button, screen] : cases) {
        Await(BeginEventAsync(event));
        Open("LiveModeSelect");
        StepSeconds(1);
        EXPECT_EQ(Shows("經驗值UP"), event == EventType::Raid);
        Press(button);
        AwaitScreen(screen);
        if (event == EventType::Raid)
            EXPECT_TRUE(Shows(button == std::string("raidSolo") ? "Solo" : "Multi"));
    }
}

} // namespace
