#include "features/quests/QuestMapModel.h"

#include "master/quests/QuestMaster.h"
#include "master/testing/FillTable.h"
#include "shared/testing/SampleWorld.h"

using Shared::Services::QuestMapStatus;
using enum QuestBlockUnlockStatus;
using testing::ElementsAre;

namespace {

using SampleWorld::Ended;
using SampleWorld::Running;

class QuestMapModelTest : public testing::Test {
protected:
    QuestMapModelTest()
    {
        SampleWorld::StopClock();
        FillTable<QuestMapMaster>({Running(QuestMapMaster{.Id = 1}), Running(QuestMapMaster{.Id = 2}),
                                   Running(QuestMapMaster{.Id = 3}), Ended(QuestMapMaster{.Id = 4})});
        std::vector<QuestBlockMaster> blocks;
        for (int map = 1; map <= 4; ++map)
            for (int order = 1; order <= 5; ++order)
                blocks.push_back({.Id = map * 10 + order, .MapPrimaryKey = map, .Order = order});
        FillTable(blocks);
    }

    static std::vector<QuestBlockUnlockStatus> StatesOf(const QuestMapModel& model)
    {
        std::vector<QuestBlockUnlockStatus> states;
        for (const QuestBlockData& block : model.BlockData)
            states.push_back(block.Status);
        return states;
    }
};

TEST_F(QuestMapModelTest, AClearedBlockIsNotMarkedBeforeItsRewardsAreShown)
{
    QuestMapModel model(nullptr);
    model.SetStatus({{.Id = 1, .PlayableCount = 3, .ClearedOrder = 2}});
    EXPECT_THAT(StatesOf(model), ElementsAre(Cleared, Cleared, Unlocked, Locked, Locked));
    EXPECT_EQ(model.SelectedIndex, 2);

    model.SetStatus({{.Id = 1, .PlayableCount = 2, .ClearedOrder = 3}});
    EXPECT_TRUE(model.NeedsProceedBlock);
    EXPECT_EQ(model.CurrentBlock()->Status, Unlocked);

    model.UpdateCurrentData();
    EXPECT_EQ(model.CurrentBlock()->Status, Cleared);
    EXPECT_EQ(model.SelectedIndex, 2);
}

TEST_F(QuestMapModelTest, AReplayDoesNotAdvanceTheMap)
{
    for (const auto& [before, after] : {std::pair{3, 3}, {4, 5}}) {
        QuestMapModel model(nullptr);
        model.SetStatus({{.Id = 1, .ClearedOrder = before}});
        model.SetStatus({{.Id = 1, .ClearedOrder = after}});
        EXPECT_FALSE(model.NeedsProceedBlock) << before;
    }
    QuestMapModel finished(nullptr);
    finished.SetStatus({{.Id = 1, .ClearedOrder = 5}});
    EXPECT_EQ(finished.SelectedIndex, 4);
}

TEST_F(QuestMapModelTest, AMapWithUnclearedBlocksIsSelectedFirst)
{
    const struct {
        std::vector<QuestMapStatus> Status;
        int Chosen;
    } cases[] = {
        {{{.Id = 1, .PlayableCount = 3, .ClearedOrder = 5}, {.Id = 2, .PlayableCount = 1, .ClearedOrder = 0}}, 2},
        {{{.Id = 1, .PlayableCount = 1}, {.Id = 2, .PlayableCount = 3}}, 2},
        {{{.Id = 3, .PlayableCount = 1}, {.Id = 2, .PlayableCount = 1}}, 3},
        {{{.Id = 4, .PlayableCount = 9}, {.Id = 2}}, 2},
    };
    for (const auto& [status, chosen] : cases) {
        QuestMapModel model(nullptr);
        model.SetStatus(status);
        EXPECT_EQ(model.CurrentMap->Id, chosen);
    }
}

TEST_F(QuestMapModelTest, AMapWithoutBlocksIsNeverShown)
{
    EditTable<QuestMapMaster>([](auto& maps) { maps.push_back(Running(QuestMapMaster{.Id = 5})); });
    for (const int linked : {0, 5}) {
        QuestMapModel model(QuestMapMaster::GetOrDefault(linked));
        for (int visit = 0; visit < 2; ++visit) {
            model.SetStatus({{.Id = 5, .PlayableCount = 3}, {.Id = 3}});
            EXPECT_EQ(model.CurrentMap->Id, 3) << linked;
            EXPECT_EQ(model.QuestMapMasters.back()->Id, 3);
        }
    }
}

TEST_F(QuestMapModelTest, AMapStaysSelectedIfItEndsWhileItIsPlayed)
{
    QuestMapModel model(QuestMapMaster::Get(2));
    model.SetStatus({{.Id = 1}, {.Id = 2}, {.Id = 3}});
    EXPECT_EQ(model.SelectedMapIndex(), 1);

    SampleWorld::StopClock(SampleWorld::Now.AddDays(20));
    model.SetStatus({{.Id = 2}});
    EXPECT_EQ(model.CurrentMap->Id, 2);
    EXPECT_THAT(model.QuestMapMasters, ElementsAre(QuestMapMaster::Get(2)));
}

TEST_F(QuestMapModelTest, ATableUpdateAppliesToTheCurrentMap)
{
    QuestMapModel model(QuestMapMaster::Get(2));
    model.SetStatus({{.Id = 1}, {.Id = 2}});
    EditTable<QuestMapMaster>([](std::vector<QuestMapMaster>& maps) { maps[1].RecoveryStockAmount = 7; });
    model.SetStatus({{.Id = 1}, {.Id = 2}});
    EXPECT_EQ(model.CurrentMap->RecoveryStockAmount, 7);
}

TEST_F(QuestMapModelTest, ARequestedMapThatHasEndedOpensOnlyAtTheNextUpdate)
{
    QuestMapModel model(QuestMapMaster::Get(4));
    model.SetStatus({{.Id = 1}, {.Id = 4}});
    EXPECT_EQ(model.CurrentMap->Id, 1);
    model.SetStatus({{.Id = 1}, {.Id = 4}});
    EXPECT_EQ(model.CurrentMap->Id, 4);
}

TEST_F(QuestMapModelTest, NothingIsShownWhileNoMapIsOpen)
{
    SampleWorld::StopClock(SampleWorld::Now.AddDays(20));
    QuestMapModel model(nullptr);
    model.SetStatus({});
    EXPECT_EQ(model.CurrentMap, nullptr);
    EXPECT_EQ(model.CurrentBlock(), nullptr);
    EXPECT_TRUE(model.MapData().empty());
}

} // namespace
