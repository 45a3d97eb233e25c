#include "master/live/LiveCutinMaster.h"
#include "master/live/LiveSEMaster.h"
#include "master/live/MultiRoomMaster.h"
#include "master/live/VoltageRecoverMaster.h"
#include "master/testing/FillTable.h"

namespace {

TEST(LiveCutinMasterTest, CutinsWithCharactersInTheOuterSlotsTakePriority)
{
    const LiveCutinMaster pair{.CharacterId1 = 5, .CharacterId3 = 7, .Motion3 = "wave"}, alone{.CharacterId2 = 4};
    EXPECT_EQ(pair.Priority(), 3);
    EXPECT_FALSE(pair.IsGeneral());
    EXPECT_EQ(pair.Item(1), 0);
    EXPECT_EQ(pair.Item(9), 7);
    EXPECT_EQ(pair.GetMotion(2), "wave");
    EXPECT_EQ(alone.Priority(), 0);
    EXPECT_TRUE(alone.IsGeneral());
}

TEST(LiveSEMasterTest, OnlyLoopSoundsFitTheLoopSlot)
{
    using enum LiveSECategory;
    const LiveSEMaster tap{.Category = Tap1}, loop{.Category = LongLoop};
    EXPECT_TRUE(tap.CanSet(Scratch));
    EXPECT_FALSE(tap.CanSet(LongLoop));
    EXPECT_TRUE(loop.CanSet(LongLoop));
    EXPECT_FALSE(loop.CanSet(None));
    EXPECT_EQ(LiveSEMaster::GetAcbPath(123), "se/livese_00000123");
}

TEST(LiveSEMasterTest, ASoundPackMayHaveNoPrice)
{
    FillTable<LiveSEPackPurchaseMaster>({{.Id = 2, .RequiredAmount = 300}});
    EXPECT_EQ(LiveSEPackMaster{.Id = 2}.PurchaseMaster()->RequiredAmount, 300);
    EXPECT_EQ(LiveSEPackMaster{.Id = 3}.PurchaseMaster(), nullptr);
}

TEST(VoltageRecoverMasterTest, ThePriceRisesWithTheRecoveriesOfTheDay)
{
    FillTable<VoltageRecoverMaster>({
        {.Id = 3, .MinRecoveredCount = 1},
        {.Id = 2, .MinRecoveredCount = 2, .DiamondAmount = 50},
        {.Id = 1, .MinRecoveredCount = 4, .DiamondAmount = 100},
    });
    for (const auto [count, price] : {std::pair{1, 0}, {2, 50}, {3, 50}, {4, 100}, {99, 100}})
        EXPECT_EQ(VoltageRecoverMaster::GetByCount(count)->DiamondAmount, price) << count;
    EXPECT_THROW(VoltageRecoverMaster::GetByCount(0), MasterNotFoundError);
}

TEST(MultiRoomMasterTest, TheRoomListLeavesOutRaidRooms)
{
    FillTable<MultiRoomMaster>({
        {.Id = 9999, .MinimumDeckPower = 250000, .IsRaidRoom = true},
        {.Id = 3, .Type = LiveType::SingleBattle, .MinimumDeckPower = 1000},
    });
    const MultiRoomMaster* room = MultiRoomMaster::Get(3);

    EXPECT_THAT(MultiRoomMaster::GetNormalRoomList(), testing::ElementsAre(room));
    EXPECT_EQ(MultiRoomMaster::GetDeckEditGaugeMaxValue(), 250000);
    EXPECT_TRUE(room->CanJoin(1000));
    EXPECT_FALSE(room->CanJoin(999));
    EXPECT_EQ(room->GetMultiRoomTitle(), "多人對戰LIVE");
    EXPECT_EQ(room->GetTexturePath(), "ondemand/multi_room_banner/multi_room_banner_03.png");
}

} // namespace
