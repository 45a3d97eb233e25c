#include "master/club/ClubItemMaster.h"

#include "master/cards/CardMaster.h"
#include "master/testing/FillTable.h"
#include "shared/testing/SampleWorld.h"

using testing::ElementsAre;

namespace {

TEST(ClubItemMasterTest, TheEffectTextNamesTheTargetAndThePercentage)
{
    SampleWorld::FillCardTables();
    FillTable<UnitMaster>({{.Id = 2, .Name = "Tide"}});
    FillTable<AttributeMaster>({{.Id = 2, .Name = "Cool"}});
    const auto sentence = [](ClubItemTargetType type, float percent) {
        return ClubItemDetailMaster{.TargetType = type, .TargetId = 2, .EffectValue = percent}.GetEffectString();
    };

    using enum ClubItemTargetType;
    for (const auto& [type, name] : {std::pair<ClubItemTargetType, std::string>{Unit, "Tide的成員全部"},
                                     {Attribute, "Cool全部"},
                                     {Character, "Bo Chen全部"},
                                     {Parameter, "Physical"},
                                     {All, "全部"}})
        EXPECT_EQ(sentence(type, 2.5f), name + "的數值提升<color=#f45a0c>2.5%</color>。");
    EXPECT_EQ(sentence(All, 0), "無");
    EXPECT_EQ(sentence(None, 5), "無");
}

TEST(ClubItemMasterTest, OnlyItemsWithFiveLevelsHaveASpecialEffect)
{
    FillTable<ClubItemDetailMaster>({
        {.Id = 1,
         .Level = 4,
         .RequiredStockId1 = 11,
         .RequiredAmount1 = 50,
         .RequiredStockId2 = 12,
         .RequiredStockId3 = 13,
         .RequiredAmount3 = -1,
         .RequiredStockId5 = 15,
         .RequiredAmount5 = 10},
        {.Id = 2, .Level = 5},
    });
    const ClubItemMaster plain{.Id = 2, .DetailId = 1}, special{.Id = 1, .DetailId = 2};

    EXPECT_THAT(plain.GetDetail(4)->GetRequiredStocks(), ElementsAre(RequiredStock{11, 50}, RequiredStock{15, 10}));
    EXPECT_FALSE(plain.HasSpecialEffect());
    EXPECT_TRUE(special.HasSpecialEffect());
}

TEST(ClubItemMasterTest, OnlyTheTwoDiskSpotsAcceptEachOthersItems)
{
    const ClubItemSpotMaster background{.Id = 11}, left{.Id = 22}, right{.Id = 23};
    EXPECT_TRUE(left.CanSet(&right));
    EXPECT_TRUE(background.CanSet(&background));
    EXPECT_FALSE(background.CanSet(&left));
    EXPECT_FALSE(right.CanSet(&background));
}

} // namespace
