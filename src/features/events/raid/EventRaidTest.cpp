#include "features/events/common/EventStarter.h"
#include "features/events/common/EventTipsSaveData.h"
#include "features/events/common/EventTopPresenter.h"
#include "features/events/raid/RaidBossSelectPresenter.h"
#include "master/events/EventMaster.h"
#include "net/testing/ScreenTest.h"

using testing::Contains;
using testing::IsSupersetOf;

namespace {

// While both bosses are there.
class EventRaidTest : public ScreenTest {
protected:
    static constexpr int Raid = 3;

    EventRaidTest()
    {
        Await(BeginEventAsync(EventType::Raid));
        Open("Home");
        Acknowledge("三號發電機", "關閉"); // the notice of this week
        EventTipsSaveData::Load().SetDisplayed(Raid);
    }
};

TEST_F(EventRaidTest, TheEventLeadsToABossWhichIsAttackedAlone)
{
    Open<EventTopPresenter>([](auto screen) { return screen->InitializeAsync(EventMaster::Get(Raid)); });
    AwaitText("單人進擊");
    Press("playSolo");
    AwaitScreen("RaidBossSelect");
    EXPECT_THAT(TextsOf("bosses"), IsSupersetOf({"Solo", "剩下的鏽"}));
    EXPECT_TRUE(Named("cursor")->IsActiveInTree());
    Press("attack");
    AwaitScreen("SingleMusicSelect");
    EXPECT_THAT(TextsOf("detail"), Contains("決定"));
}

TEST_F(EventRaidTest, TogetherItIsAttackedFromARoomOfItsOwn)
{
    Open<RaidBossSelectPresenter>([](auto screen) { return screen->InitializeAsync(EventMaster::Get(Raid), true); });
    EXPECT_THAT(TextsOf("bosses"), Contains("Multi"));
    Press("createRoom");
    AwaitText("請多多指教");
}

TEST_F(EventRaidTest, WhoHasAttackedNobodyHasNoHistory)
{
    Open<EventTopPresenter>([](auto screen) { return screen->InitializeAsync(EventMaster::Get(Raid)); });
    AwaitText("進擊紀錄");
    Press("history");
    AwaitScreen("RaidParticipatedBossList");
    AwaitText("還沒有進擊過。");
}

} // namespace
