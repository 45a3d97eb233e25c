#include "features/events/common/EventStarter.h"
#include "features/events/common/EventTipsSaveData.h"
#include "features/events/common/EventTopPresenter.h"
#include "master/events/EventMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"

using testing::IsSupersetOf;

namespace {

using EventMedleyTest = ScreenTest;

TEST_F(EventMedleyTest, ASetListShowsItsConditions)
{
    Open("EventMedleySelect");
    EXPECT_THAT(TextsOf("setlists"), IsSupersetOf({"水還在腳踝", "20 個才能挑戰", "活動Pt 3000Pt解放"}));

    ChangePlayer("give 1 Stock 9801 50");
    LeaveAndComeBack();
    EXPECT_EQ(TextOf("ticketCount"), "50");
    Press("水還在腳踝");
    AwaitScreen("MedleyDifficultySelect");
}

TEST_F(EventMedleyTest, TheEventPageStaysOpenIfTheServerRefusesTheSetLists)
{
    const EventMaster* event = Await(BeginEventAsync(EventType::Medley));
    Open("Home");
    EventTipsSaveData::Load().SetDisplayed(event->Id);
    Open<EventTopPresenter>([event](auto screen) { return screen->InitializeAsync(event); });
    AwaitText("手上的上樓牌");
    EXPECT_EQ(TextOf("ticketCount"), "100");
    EXPECT_EQ(TextOf("price"), "課題曲每場 20 個");

    _server.Command("fail GetSetlistRankingsAsync 124");
    Press("soloMedley");
    Acknowledge("活動已結束");
    Rest();
    EXPECT_EQ(SceneManager::CurrentSceneName(), "EventTop");
    Press("soloMedley");
    AwaitScreen("EventMedleySelect");
}

// For tests in which the event ends after the player has chosen a set list, and before they go back.
class EndedMeanwhile : public EventMedleyTest {
protected:
    void ChooseSetListAndGoBackAt(Date (*time)(const EventMaster*))
    {
        const EventMaster* event = Await(BeginEventAsync(EventType::Medley));
        Open("Home");
        EventTipsSaveData::Load().SetDisplayed(event->Id);
        Open<EventTopPresenter>([event](auto screen) { return screen->InitializeAsync(event); });
        AwaitText("手上的上樓牌");
        Press("soloMedley");
        AwaitScreen("EventMedleySelect");
        Press("水還在腳踝");
        AwaitScreen("MedleyDifficultySelect");
        Rest(); // waits until the server has sent the key that decrypts the song's preview

        _server.Command("clock " + time(event).ToString("yyyy-MM-dd HH:mm"));
        PressBackKey();
        Acknowledge("活動已結束");
    }
};

TEST_F(EndedMeanwhile, GoingBackSkipsTheEndedEventAndOpensHome)
{
    ChooseSetListAndGoBackAt([](const EventMaster* event) { return event->EndDate.AddHours(1); });
    AwaitScreen("Home");
    Rest();
    EXPECT_FALSE(Shows("活動已結束"));
}

TEST_F(EndedMeanwhile, GoingBackSkipsTheEmptyListOfSetLists)
{
    ChooseSetListAndGoBackAt([](const EventMaster* event) { return event->ReceptionCloseDate.AddMinutes(5); });
    AwaitScreen("EventTop");
}

// An event in which players only collect points has data of the same class as a medley event, but must not offer
// medleys.
TEST_F(EventMedleyTest, AnEventWithOnlyPointsOffersNoMedleys)
{
    const int event = Await(BeginEventAsync(EventType::Medley))->Id;
    EventTipsSaveData::Load().SetDisplayed(event);
    EditTable<EventMaster>([event](std::vector<EventMaster>& events) {
        std::ranges::find(events, event, &EventMaster::Id)->Type = EventType::None;
    });
    Open<EventTopPresenter>([event](auto screen) { return screen->InitializeAsync(EventMaster::Get(event)); });
    Rest();
    EXPECT_FALSE(Named("soloMedley"));
}

TEST_F(EventMedleyTest, DeckPowerIncludesThePickedSetListsBonus)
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
