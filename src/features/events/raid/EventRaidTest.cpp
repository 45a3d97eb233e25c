#include "app/links/LinkTargets.h"
#include "assets/testing/LocalResources.h"
#include "engine/scene/Scenes.h"
#include "features/events/EventKind.h"
#include "features/events/common/EventCommonButtonsView.h"
#include "features/events/common/EventStarter.h"
#include "features/events/common/EventTipsSaveData.h"
#include "features/events/common/EventTopPresenter.h"
#include "features/events/raid/RaidBossSelectListView.h"
#include "features/events/raid/RaidBossSelectPresenter.h"
#include "features/events/raid/RaidBossSelectSaveData.h"
#include "features/events/ranking/EventRankingPresenter.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"
#include "shared/api/ILiveService.h"
#include "shared/logic/LiveCalculator.h"

using Shared::Logic::LiveCalculator;
using Shared::Services::EventRaidData;
using Shared::Services::ILiveService;
using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::IsSupersetOf;
using testing::Not;
using testing::StartsWith;

namespace {

struct EventRaidResources {
    TestResources _resources;
};

// Before each test, the clock is set to a time at which both bosses of the raid event can be attacked.
class EventRaidTest : protected EventRaidResources, public ScreenTest {
protected:
    static constexpr int Raid = 40;

    EventRaidTest() : ScreenTest({.Resources = _resources.Folder()})
    {
        Await(BeginEventAsync(EventType::Raid));
        Open("Home");
        Acknowledge("三號發電機", "關閉"); // closes a notice about the raid event
        EventTipsSaveData::Load().SetDisplayed(Raid);
    }
};

TEST_F(EventRaidTest, ThePlayerCanAttackABossAlone)
{
    Open<EventTopPresenter>([](auto screen) { return screen->InitializeAsync(EventMaster::Get(Raid)); });
    AwaitText("單人進擊");
    Press("playSolo");
    AwaitScreen("RaidBossSelect");
    EXPECT_THAT(TextsOf("bosses"), IsSupersetOf({"Solo", "剩下的鏽"}));
    EXPECT_TRUE(Named("cursor")->IsActiveInTree());
    const auto bosses = FindEverywhere<RaidBossSelectCell>();
    Tap(bosses.back());
    Rest();
    EXPECT_EQ(CenterOf(Named("cursor")), CenterOf(bosses.back()));
    EXPECT_EQ(RaidBossSelectSaveData::Load().SelectRoomId, bosses.back()->Info().Master()->RoomId);
    Press("attack");
    AwaitScreen("SingleMusicSelect");
    EXPECT_THAT(TextsOf("detail"), Contains("決定"));
}

TEST_F(EventRaidTest, ALinkToTheBossesOpensTheCurrentRaid)
{
    EditTable<EventMaster>([](auto& events) {
        EventMaster former = *std::ranges::find(events, Raid, &EventMaster::Id);
        former.Id = 999;
        former.EndDate = former.StartDate;
        events.insert(events.begin(), former);
    });
    SceneLink::Open(LinkItems("RaidBossSelect"));
    AwaitScreen("RaidBossSelect");
    EXPECT_THAT(TextsOf("bosses"), Contains("Solo"));
}

TEST_F(EventRaidTest, BossAndDeckScreensShowTheSamePower)
{
    constexpr int Shaft = 32; // the second boss; a member of the new player's deck has a bonus against it
    RaidBossSelectSaveData{.SelectRoomId = RaidBossMaster::Get(Shaft)->RoomId}.Save();
    Open<RaidBossSelectPresenter>([](auto screen) { return screen->InitializeAsync(EventMaster::Get(Raid), false); });
    const auto power =
        Player::GetMainDeckParameterDetail(EventSpecificBonusMaster::GetOrDefault(Raid), RaidBossMaster::Get(Shaft));
    ASSERT_GT(power.Details[power.OtherBonusIndex], 0);
    EXPECT_THAT(TextsOf("total"), ElementsAre(std::to_string(power.Total)));

    Press("attack");
    Press("決定");
    Press("否"); // declines the lesson
    AwaitScreen("LiveDeckSelect");
    EXPECT_THAT(TextsOf("total"), ElementsAre(StartsWith(std::to_string(power.Total))));
}

TEST_F(EventRaidTest, EachDefeatedBossShowsItsRankingRewardInItsOwnPopup)
{
    const auto reward = [](int boss, int best, int worst, int amount) {
        return EventRankingRewardMaster{.Id = boss * 100 + best,
                                        .AggregationPrimaryKey = boss,
                                        .LowestRanking = best,
                                        .HighestRanking = worst,
                                        .Category = RewardCategory::Stock,
                                        .RewardId = 501,
                                        .Amount = amount};
    };
    FillTable<EventRankingRewardMaster>({reward(31, 1, 3, 7), reward(31, 4, 10, 5), reward(32, 1, 10, 2)});
    const auto news = std::make_shared<EventRaidData>();
    news->DefeatBosses = {{.BossId = 31, .Number = 6, .Rank = 4},
                          {.BossId = 31, .Number = 7, .Rank = 11},
                          {.BossId = 32, .Number = 2, .Rank = 1}};
    news->TotalDefeatCount = 9;
    Open<EventTopPresenter>([](auto screen) { return screen->InitializeAsync(EventMaster::Get(Raid)); });
    StepSeconds(1);
    EventKind::Of(EventMaster::Get(Raid))
        .SetUpTopAsync({EventMaster::Get(Raid), {.EventData = news}, FindFirst<EventCommonButtonsView>()})
        .Forget();

    AwaitText("打呼的葉片 Track. 6");
    EXPECT_TRUE(Shows("x5") && !Shows("賴床的主軸"));
    EXPECT_TRUE(Shows("獲得了傷害排名第4名的報酬。"))
        << "the popup must show the rank by damage, not that by event points";
    Press("關閉");
    AwaitText("賴床的主軸");
    EXPECT_TRUE(Shows("x2"));
}

TEST_F(EventRaidTest, TheRankingRewardAppearsOnceTheEventRulesAreClosed)
{
    constexpr int Blades = 31, Chart = 1100011;
    const auto play = Await(ApiClient::Create<ILiveService>().StartSoloLiveAsync(
        {.ChartIds = {Chart}, .VoltageUseCount = 1, .DeckId = 1, .EventAggregationId = Blades}));
    _server.Command("curtain");
    const int notes = LiveCalculator::GetTotalNoteCount({ChartMaster::Get(Chart)});
    Await(ApiClient::Create<ILiveService>().FinishAsync(
        {.PlayIdx = play.PlayIdx, .ScoreData = {.Hp = 1000, .Score = 9000, .MaxCombo = notes, .PerfectCount = notes}}));
    // By this time, the residents have beaten the boss.
    ChangePlayer("clock " + EventMaster::Get(Raid)->StartDate.AddHours(134.5).ToString("yyyy-MM-dd HH:mm"));
    // Publishes the event's rules and marks them as not read yet, so that they open before the reward is shown.
    _resources.Publish({{Format(EventMaster::Get(Raid)->GetTipsPath(), 0), LocalResources::Png(4, 2)}});
    Await(Player::InitializeAsync());
    EventTipsSaveData().Save();

    Open<EventTopPresenter>([](auto screen) { return screen->InitializeAsync(EventMaster::Get(Raid)); });
    Rest();
    EXPECT_FALSE(Shows("獲得了傷害排名第18名的報酬。"));
    Press("關閉");
    AwaitText("獲得了傷害排名第18名的報酬。");
    Acknowledge("打呼的葉片", "關閉");
    AwaitText("單人進擊");
    EXPECT_TRUE(EventTipsSaveData::Load().IsDisplayed(Raid)) << "the rules must be marked as shown";
}

TEST_F(EventRaidTest, PlayersAttackABossTogetherFromARoom)
{
    Open<EventTopPresenter>([](auto screen) { return screen->InitializeAsync(EventMaster::Get(Raid)); });
    AwaitText("多人進擊");
    Press("playMulti");
    AwaitScreen("RaidBossSelect");
    EXPECT_THAT(TextsOf("bosses"), Contains("Multi"));
    Press("findRoom");
    AwaitText("入場");
    Press("取消");
    Press("createRoom");
    AwaitText("請多多指教");
}

TEST_F(EventRaidTest, ABossHasItsOwnRankingAndItsOwnRewards)
{
    Open<RaidBossSelectPresenter>([](auto screen) { return screen->InitializeAsync(EventMaster::Get(Raid), false); });
    Press("damageRanking");
    AwaitScreen("EventRanking");
    EXPECT_THAT(TextsOf("rankings"), IsSupersetOf({"自己", "TOP20", "分數線", "HP獎勵", "尚未參加排名。"}));
    Press("TOP20");
    Rest();
    EXPECT_THAT(TextsOf("rankings"), IsSupersetOf({"主軸除鏽量", "4th", "5th"}));

    Open<EventTopPresenter>([](auto screen) { return screen->InitializeAsync(EventMaster::Get(Raid)); });
    Press("rewards");
    AwaitScreen("EventRewards");
    for (int page = 0; page < 3; ++page) {
        Press("nextRewards");
        Rest();
    }
    EXPECT_THAT(TextsOf("boss"), IsSupersetOf({"第1名", "第2〜10名"}));
    Press("HP獎勵");
    Rest();
    EXPECT_THAT(TextsOf("boss"), AllOf(IsSupersetOf({"再五分鐘", "電來了！"}), Not(Contains("第1名"))));
}

TEST_F(EventRaidTest, TheBossRankingOpensDespiteAnUnknownBonus)
{
    EditTable<RaidBossHpBonusMaster>([](auto& lines) { lines.erase(lines.begin()); });
    // this boss was beaten long ago, so players have crossed all its HP lines
    EventRankingPresenter::LoadRaid({.BossId = 31, .Number = 1});
    AwaitScreen("EventRanking");
    Press("HP獎勵");
    Rest();
    EXPECT_THAT(TextsOf("rankings"), AllOf(Contains("呼聲停了"), Not(Contains("翻了個身"))));
}

TEST_F(EventRaidTest, TheHistoryShowsWhichBossesWereBeaten)
{
    Open("RaidParticipatedBossList");
    FindFirst<RaidBossSelectListView>()->SetList(
        // The tables do not contain boss 999.
        {{.BossId = 31, .Number = 6}, {.BossId = 32, .Number = 7, .Hp = 1}, {.BossId = 999}});
    Rest();
    EXPECT_THAT(TextsOf("bosses"), IsSupersetOf({"Track. 6", "0", "電來了！", "Track. 7", "1"}));
    const auto banners = Named("bosses")->FindAll<TextureImage>();
    EXPECT_EQ(std::ranges::count_if(banners, [](const auto& image) { return image->GetMaterial() != nullptr; }), 1)
        << "only the banner of the beaten boss must be grey";
}

TEST_F(EventRaidTest, ThePlayerIsSentHomeIfTheRaidHasAlreadyEnded)
{
    Open<EventTopPresenter>([](auto screen) { return screen->InitializeAsync(EventMaster::Get(Raid)); });
    AwaitText("單人進擊");
    _server.Command("fail GetParticipatedBossesAsync 124");
    Press("history");
    Acknowledge("活動已結束");
    AwaitScreen("Home");

    // The player is also led home if they come back from the song selection after the event has ended.
    Open<RaidBossSelectPresenter>([](auto screen) { return screen->InitializeAsync(EventMaster::Get(Raid), false); });
    Press("attack");
    AwaitScreen("SingleMusicSelect");
    _server.Command("fail GetActiveBossesAsync 124");
    PressBackKey();
    Acknowledge("活動已結束");
    AwaitScreen("Home");
}

TEST_F(EventRaidTest, TheHistoryIsEmptyBeforeTheFirstAttack)
{
    Open<EventTopPresenter>([](auto screen) { return screen->InitializeAsync(EventMaster::Get(Raid)); });
    AwaitText("進擊紀錄");
    Press("history");
    AwaitScreen("RaidParticipatedBossList");
    AwaitText("還沒有進擊過。");
}

} // namespace
