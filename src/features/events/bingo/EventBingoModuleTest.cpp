#include "features/events/common/EventStarter.h"
#include "features/events/common/EventTipsSaveData.h"
#include "features/events/common/EventTopPresenter.h"
#include "master/events/EventMaster.h"
#include "net/testing/ScreenTest.h"

namespace {

using EventBingoModuleTest = ScreenTest;

constexpr int Bingo = 2;

TEST_F(EventBingoModuleTest, TheEventPageLeadsToTheBingoCard)
{
    Await(BeginEventAsync(EventType::Bingo));
    Open("Home");
    EventTipsSaveData::Load().SetDisplayed(Bingo);
    Open<EventTopPresenter>([](auto screen) { return screen->InitializeAsync(EventMaster::Get(Bingo)); });
    AwaitText("收集全部的數字來獲得");
    EXPECT_EQ(TextOf("cardNumber"), "1");
    Press("closeNotice");
    StepUntil([] { return !Named("notice"); });

    // The player gives up the first card, and gets the second one.
    _server.Command("bingo 1 2 5");
    Press("bingoCard");
    PressAll({"nextCard", "下一張卡片"});
    Settle();
    Press("leave");
    StepUntil([] { return TextOf("cardNumber") == "2"; });

    Press("battleLive");
    AwaitScreen("MultiRoomSelect");
}

} // namespace
