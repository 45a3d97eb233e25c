#include "features/music/prepare/LiveDeckSelectPresenter.h"

#include "app/links/DeepLinkManager.h"
#include "features/options/AssistOption.h"
#include "features/shop/IAPManager.h"
#include "live/start/LiveStartInfo.h"
#include "live/start/VoltageMultiplierSaveData.h"
#include "live/testing/LiveTest.h"
#include "shared/Player.h"

namespace {

class LiveDeckSelectPresenterTest : public LiveTest {
protected:
    void OpenFor(int chartId)
    {
        Open<LiveDeckSelectPresenter>(
            [info = Prepare({chartId})](auto screen) { return screen->InitializeAsync(info); });
    }

    static bool CanPress(std::string_view label) { return Labelled(label)->FindAbove<Button>()->IsInteractable(); }
    static int Stamina() { return Player::Data->Voltage.GetCurrentValue(); }
};

struct Spending {
    const char* Name;
    int Chart, Multiplier, Stamina;
    std::vector<const char*> Answers;
    int StaminaLeft;
};

class LiveSpendingTest : public LiveDeckSelectPresenterTest, public testing::WithParamInterface<Spending> {};

TEST_P(LiveSpendingTest, ALiveCostsTheStaminaShownOnTheScreen)
{
    const Spending& spending = GetParam();
    ChangePlayer(fmt::format("stamina 1 {}", spending.Stamina));
    VoltageMultiplierSaveData::Load().SaveMultiplier(false, spending.Multiplier);
    OpenFor(spending.Chart);
    const int price = Named("cost") ? std::stoi(TextsOf("cost").at(0)) : 0;

    Press("start");
    for (const char* answer : spending.Answers)
        Press(answer);
    AwaitScreen("SingleLive");
    EXPECT_EQ(Stamina(), spending.StaminaLeft);
    EXPECT_EQ(price, spending.Stamina - spending.StaminaLeft);
    EXPECT_FALSE(DeepLinkManager::Enabled());
    ExpectServerAgrees();
}

INSTANTIATE_TEST_SUITE_P(, LiveSpendingTest,
                         testing::Values(Spending{"AsChosen", 1400011, 2, 10, {}, 8},
                                         Spending{"AllThatIsLeft", 1400011, 5, 3, {}, 0},
                                         Spending{"RehearsalByChoice", 1400011, 0, 10, {"Start"}, 10},
                                         Spending{"RehearsalForLack", 1400011, 5, 0, {"rehearse", "Start"}, 0},
                                         Spending{"Lesson", 11, 3, 10, {"LIVE Start"}, 10}),
                         [](const auto& spending) { return spending.param.Name; });

TEST_F(LiveDeckSelectPresenterTest, TheLessonIsProposedOnceAndPlayedWithoutAssists)
{
    AssistOption::Current().Tap = true;
    Prepare({LessonEasy});
    Open("SingleMusicSelect");
    Press("決定");
    Press("否");
    AwaitScreen("LiveDeckSelect");
    GoBackTo("SingleMusicSelect");
    Press("決定");
    AwaitScreen("LiveDeckSelect");

    OpenFor(LessonEasy);
    EXPECT_FALSE(Shows("練習"));
    Press("start");
    Acknowledge("教學不會消耗電力", "取消");
    EXPECT_TRUE(AssistOption::Current().Tap);
    Press("start");
    Press("LIVE Start");
    AwaitScreen("SingleLive");
    EXPECT_FALSE(AssistOption::Current().IsAnyOn());
}

TEST_F(LiveDeckSelectPresenterTest, AnIncompleteDeckCannotStartALive)
{
    LiveDeckSelectSaveData{.DeckId = 77}.Save();
    Player::Data->UserDecks.at(2).CardIds = {};
    OpenFor(Easy);
    EXPECT_EQ(LiveDeckSelectSaveData::Load().DeckId, 1);
    EXPECT_TRUE(CanPress("START"));

    Press("nextDeck");
    LeaveAndComeBack();
    EXPECT_EQ(LiveDeckSelectSaveData::Load().DeckId, 2);
    EXPECT_FALSE(CanPress("START") || CanPress("練習"));
}

TEST_F(LiveDeckSelectPresenterTest, PractisingASongRequiresTheLivePass)
{
    OpenFor(Easy);
    Tap(Named("main2"));
    AwaitScreen("DeckCardSelect");
    GoBackTo("LiveDeckSelect");
    Press("練習");
    Acknowledge("LIVE PASS 專用功能", "關閉");

    ChangePlayer("subscribe 1 99");
    Await(IAPManager::GetInstanceAsync(/*forceUpdate*/ true));
    LeaveAndComeBack();
    const int stamina = Stamina();
    Press("練習");
    Acknowledge("練習中可不消耗電力");
    AwaitScreen("TrainingLive");
    EXPECT_EQ(Stamina(), stamina);
}

TEST_F(LiveDeckSelectPresenterTest, LinksAreEnabledAgainIfTheServerRefusesToStartTheLive)
{
    OpenFor(Easy);
    _server.Command("fail ILiveService/StartSoloLiveAsync 124");
    Press("start");
    StepUntil([] { return !DeepLinkManager::Enabled(); });
    Press("OK");
    ExpectError("124");
    StepUntil([] { return DeepLinkManager::Enabled() && !SceneManager::IsLoading(); });
    EXPECT_NE(SceneManager::CurrentSceneName(), "SingleLive");
}

} // namespace
