#include "app/header/MenuButtonModule.h"
#include "app/header/StandardSceneBase.h"
#include "app/header/StatusHeaderModule.h"
#include "app/header/TitleHeaderModule.h"
#include "assets/testing/LocalResources.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "framework/appbase/TipsPopUp.h"
#include "framework/popup/testing/PopupTest.h"
#include "framework/scene/SceneManager.h"
#include "master/characters/ExpMasters.h"
#include "master/items/StockMaster.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/services/HomeRecords.h"
#include "shared/testing/SampleWorld.h"
#include "ui/NumberBadge.h"

namespace {

using enum Shared::Services::HomeNotificationType;
using Shared::Objects::Level;

// A screen without the tips that QZVModuleBase::FinishOpenAsync() shows.
struct TerracePresenter : StandardSceneBase {
    Task<> FinishOpenAsync() override { return {}; }
};
struct StairsPresenter : TerracePresenter {};

REGISTER_COMPONENT(TerracePresenter, StandardSceneBase);
REGISTER_COMPONENT(StairsPresenter, TerracePresenter);

class HeaderModulesTest : public PopupTest {
protected:
    HeaderModulesTest()
    {
        Layouts::Define("Terrace", "<TerracePresenter/>");
        Layouts::Define("Stairs", "<StairsPresenter/>");
        FillTable<UserExpMaster>({{.Level = 1}, {.Level = 2, .TotalExp = 1000}, {.Level = 3, .TotalExp = 2000}});
        FillTable<StockMaster>({{.Id = 1}, {.Id = 2}, {.Id = StockMaster::CoinId, .Category = StockCategory::Other}});
        SampleWorld::StopClock();
        SampleWorld::StartPlayer();
        Await(SceneManager::DebugStartAsync("Terrace"));
    }

    static Ref<StatusHeaderModule> Status() { return SceneManager::GetModule<StatusHeaderModule>(); }
    static std::string TextOf(std::string_view node) { return Named(node)->Get<Label>()->Text(); }

    static HomeNotifications Counts(HomeNotifications::element_type counts)
    {
        return std::make_shared<HomeNotifications::element_type>(std::move(counts));
    }
};

TEST_F(HeaderModulesTest, TheStaminaCountdownRoundsUpToWholeMinutes)
{
    Player::Data->Voltage = {SampleWorld::Now, 0};
    const std::tuple<int, const char*, int> cases[] = {
        {35941, "10:00", 0}, {10800, "3:00", 7}, {61, "0:02", 9}, {60, "0:01", 9}, {59, "0:01", 9}, {0, "0:00", 10},
    };
    for (const auto& [secondsUntilFull, countdown, stamina] : cases) {
        SampleWorld::StopClock(SampleWorld::Now.AddSeconds(36000 - secondsUntilFull));
        StepSeconds(0.35f);
        EXPECT_EQ(TextOf("countdown"), countdown);
        EXPECT_EQ(TextOf("voltage"), std::to_string(stamina));
        const auto cells = Named("battery")->Branch(ActiveOnly);
        EXPECT_EQ(std::ranges::count(cells, "lit", [](Ref<Node> node) { return node->Name(); }), stamina);
    }
}

TEST_F(HeaderModulesTest, CoinsAndDiamondsFollowThePlayersData)
{
    Player::Data->Inventory.Stocks = {{1, 1000}, {2, 234}, {StockMaster::CoinId, 7654321}};
    StepSeconds(0.35f);
    const auto sizeOf = [](std::string_view text) { return Labelled(text)->Get<Label>()->Lines().front().size; };
    EXPECT_NEAR(sizeOf("7,654,321"), sizeOf("1,234"), 1);
}

TEST_F(HeaderModulesTest, TheExperienceGaugeShowsDashesAtTheLastLevel)
{
    StepSeconds(1);
    Player::Data->Profile->Level = Level{1, 400};
    Await(Status()->UpdateExpGaugeAsync());
    EXPECT_EQ(TextOf("experience"), "40%") << "must be 40%, although 1.4f - 1 is a little less than 0.4";
    Player::Data->Profile->Level = Level{1, 999};
    EXPECT_EQ(Await(Status()->UpdateExpGaugeAsync()).GetExp(), 599);
    EXPECT_EQ(TextOf("experience"), "99%");

    Player::Data->Profile->Level = Level{3, 2000};
    CancelSource skip;
    const auto running = Status()->UpdateExpGaugeAsync(skip.Token());
    StepSeconds(0.5f);
    EXPECT_EQ(TextOf("rankNumber"), "3");
    EXPECT_EQ(TextOf("experience"), "74%");
    EXPECT_EQ(TextOf("gain"), "+1001");
    skip.Cancel();
    EXPECT_EQ(Await(running, 0.1f).After.Level.Value, 3);
    EXPECT_EQ(TextOf("experience"), "--");
}

TEST_F(HeaderModulesTest, TheMenuBadgeCountsOnlyFriendRequests)
{
    const auto menu = SceneManager::GetModule<MenuButtonModule>();
    const auto badge = [&] {
        return menu->GetNode()->Find<NumberBadge>() ? menu->GetNode()->Find<Label>()->Text() : "";
    };

    menu->SetNotifications(Counts({{Present, 3}, {FriendRequest, 2}}));
    EXPECT_EQ(badge(), "2");
    menu->UpdateNotification(FriendRequest, 5);
    EXPECT_EQ(badge(), "5");
    for (const HomeNotifications& counts : {Counts({{Present, 3}}), HomeNotifications()}) {
        menu->SetNotifications(counts);
        menu->UpdateNotification(FriendRequest, 5);
        EXPECT_EQ(badge(), "");
    }
}

TEST_F(HeaderModulesTest, TheFreeStaminaBadgeSurvivesRebuildingTheHeader)
{
    const HomeNotifications counts = Counts({{FreeVoltage, 1}});
    Status()->SetNotifications(counts);
    Await(SceneManager::RebuildAsync());
    EXPECT_TRUE(Named("freeBadge"));
    Status()->DisableButtons();
    Step(30);
    EXPECT_LT(Named("freeBadge")->Get<Graphic>()->Tint().r, 1) << "the badge must be as dark as its disabled button";
    Status()->ResetNotification();
    EXPECT_FALSE(Named("freeBadge"));
    EXPECT_EQ(counts->at(FreeVoltage), 0);
}

TEST_F(HeaderModulesTest, TheHeaderHidesTheScreenNameIfItIsEmpty)
{
    const auto title = SceneManager::GetModule<TitleHeaderModule>();
    title->UpdateData(CommonTextType::Menu, "");
    EXPECT_TRUE(Labelled("MENU"));
    EXPECT_FALSE(Named("sceneName"));
    title->UpdateData("成員", "訓練");
    EXPECT_TRUE(Labelled("訓練"));
}

TEST_F(HeaderModulesTest, TheTipsButtonAppearsOnlyOnScreensWithTips)
{
    LocalResources resources({{"ondemand/tips/Stairs_00.jpg", LocalResources::Png(4, 2)}});
    for (const auto& [screen, hasTips] : {std::pair{"Stairs", true}, {"Terrace", false}, {"Stairs", true}}) {
        Await(SceneManager::LoadSceneAsync(screen));
        Step(2);
        ASSERT_EQ(static_cast<bool>(Named("tipsButton")), hasTips) << screen;
    }
    Press("tipsButton");
    Press("關閉");
    StepSeconds(1);
    EXPECT_FALSE(FindFirst<TipsPopUp>());
}

} // namespace
