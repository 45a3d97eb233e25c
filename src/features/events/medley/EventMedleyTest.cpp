#include "features/events/medley/EventMedleySelectPresenter.h"
#include "master/events/EventMaster.h"
#include "net/testing/ScreenTest.h"

using testing::IsSupersetOf;

namespace {

using EventMedleyTest = ScreenTest;

TEST_F(EventMedleyTest, ASetListTellsWhatItAsksForAndLeadsToItsDifficulties)
{
    Open("EventMedleySelect");
    EXPECT_THAT(TextsOf("setlists"), IsSupersetOf({"水還在腳踝", "20〜 挑戰可能", "活動Pt 3000Pt解放"}));

    ChangePlayer("give 1 Stock 9801 50");
    LeaveAndComeBack();
    EXPECT_EQ(TextOf("ticketCount"), "50");
    Press("水還在腳踝");
    AwaitScreen("MedleyDifficultySelect");
}

TEST_F(EventMedleyTest, DecksCountTheSetListThatThePlayerPicks)
{
    Open("DeckEdit");
    AwaitText("水還在腳踝");
    const std::string power = TextOf("total");
    Press("changeTarget");
    AwaitText("課題曲MIX變更");
    Press("水在後面！");
    StepUntil([] { return TextOf("targetName") == "水在後面！"; });
    EXPECT_NE(TextOf("total"), power);
    LeaveAndComeBack();
    AwaitText("水在後面！");
}

} // namespace
