#include "features/events/medley/EventMedleySelectPresenter.h"
#include "master/events/EventMaster.h"
#include "net/testing/ScreenTest.h"

using testing::IsSupersetOf;

namespace {

using EventMedleyTest = ScreenTest;

TEST_F(EventMedleyTest, ASetListTellsWhatItAsksForAndLeadsToItsDifficulties)
{
    Open("EventMedleySelect");
    EXPECT_THAT(TextsOf("setlists"), IsSupersetOf({"水還在腳踝", "10〜 挑戰可能", "活動Pt 3000Pt解放"}));

    ChangePlayer("give 1 Stock 9801 50");
    LeaveAndComeBack();
    EXPECT_EQ(TextOf("ticketCount"), "50");
    Press("水還在腳踝");
    AwaitScreen("MedleyDifficultySelect");
}

} // namespace
