#include "features/missions/MissionCompletedModule.h"

#include "engine/layout/Layouts.h"
#include "master/missions/MissionMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"
#include "ui/items/testing/ItemsTest.h"

namespace {

using MissionCompletedModuleTest = WidgetTest;

TEST_F(MissionCompletedModuleTest, CompletedMissionsAreAnnouncedGroupByGroup)
{
    FillTable<MissionGroupMaster>({{.Id = 1, .Name = "每日"}});
    FillTable<MissionPanelMaster>({{.Id = 1, .GroupPrimaryKey = 1}});
    FillTable<MissionDetailMaster>({
        {.Id = 1, .PanelPrimaryKey = 1, .Title = "演奏一首"},
        {.Id = 2, .PanelPrimaryKey = 1, .Title = "三個七", .NotifyType = AchievementNotifyType::Slot},
        {.Id = 3, .PanelPrimaryKey = 1, .Title = "送出讚"},
    });
    FillTable<AchievementMaster>({{.Id = 1, .Title = "第一百階"}});

    constexpr int NewerThanTheTables = 99;
    MissionCompletedModule::Play({1, NewerThanTheTables, 2, 3}, {1});
    StepSeconds(1);
    EXPECT_TRUE(Shows("每日") && Shows("演奏一首") && Shows("送出讚"));
    EXPECT_FALSE(Shows("三個七") || Shows("第一百階"));
    StepSeconds(1.5f);
    EXPECT_TRUE(Shows("成就") && Shows("第一百階"));
    EXPECT_FALSE(Shows("每日"));
    StepUntil([] { return !Named("MissionCompletedModule"); });

    MissionCompletedModule::NotifyRefType(AchievementNotifyType::Slot);
    StepSeconds(1);
    EXPECT_TRUE(Shows("三個七"));
    EXPECT_FALSE(Shows("演奏一首"));
    StepUntil([] { return !Named("MissionCompletedModule"); });

    MissionCompletedModule::Play({3}, {});
    StepSeconds(1);
    EXPECT_TRUE(Shows("送出讚"));
    EXPECT_FALSE(Shows("演奏一首")) << "this mission has been announced before";
}

using MissionNoticeHeldBackTest = ScreenTest;

TEST_F(MissionNoticeHeldBackTest, SomeScreensPostponeNoticesButTheTitleScreenDropsThem)
{
    struct StagePresenter : ModuleBase {};
    TypeRegistration::Of<StagePresenter, ModuleBase>("StagePresenter").Mark<HoldsNoticesBackAttribute>();
    Layouts::Define("Stage", "<StagePresenter/>");

    const std::string first = MissionDetailMaster::First()->Title;
    const std::string second = AchievementMaster::First()->Title;
    for (const auto& [screen, isToldAfterwards] : {std::pair("Stage", true), {"Title", false}}) {
        Open("StockList");
        MissionCompletedModule::Play({MissionDetailMaster::First()->Id}, {AchievementMaster::First()->Id});
        AwaitText(first);
        Await(SceneManager::LoadSceneAsync(screen));
        StepSeconds(5);
        EXPECT_FALSE(Shows(second)) << screen;
        Await(SceneManager::LoadSceneAsync("StockList"));
        StepSeconds(1);
        EXPECT_EQ(Shows(second), isToldAfterwards) << screen;
    }
}

using MissionRewardNoticeTest = ItemsTest;

TEST_F(MissionRewardNoticeTest, TheNoticeShowsTheFirstReward)
{
    FillTable<RewardMaster>({{.Id = 1, .Category = RewardCategory::Stock, .RewardId = 101, .Amount = 5},
                             {.Id = 2, .Category = RewardCategory::Stock, .RewardId = 1, .Amount = 50}});
    FillTable<AchievementMaster>({{.Id = 1, .Title = "第一百階", .RewardsPrimaryKey = {1, 2}}});
    PublishPictures({"ondemand/stock_icon/stock_icon_00101.png"});

    MissionCompletedModule::Play({}, {1});
    StepSeconds(1);
    EXPECT_EQ(PictureWidth(Named("card")), 1);
    EXPECT_THAT(TextsOf(Named("card")), testing::ElementsAre("x5", "成就", "第一百階", "到任務領取"));
}

} // namespace
