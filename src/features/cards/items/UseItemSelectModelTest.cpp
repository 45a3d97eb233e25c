#include "features/cards/items/LimitBreakItemSelectModel.h"
#include "features/cards/items/UpgradeItemSelectModel.h"
#include "master/cards/CardMaster.h"
#include "master/testing/FillTable.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

namespace {

class UseItemSelectModelTest : public testing::Test {
protected:
    enum Item { Fifty = 1, Ten, Twenty, Fifteen, ForRarity, ForCharacter, ForOthers, Huge };

    UseItemSelectModelTest()
    {
        const auto item = [](Item id, int exp, int rarity = 0, int character = 0) {
            return StockMaster{.Id = id, .Rarity = rarity, .Exp = exp, .BuffCharacterId = character};
        };
        FillTable<StockMaster>({item(Fifty, 50), item(Ten, 10), item(Twenty, 20), item(Fifteen, 15),
                                item(ForRarity, 100, 4), item(ForCharacter, 200, 0, 11), item(ForOthers, 9000, 3),
                                item(Huge, 10'000, 4)});
    }

    static OrderedMap<int, int> Recommended(UseItemSelectModel& model)
    {
        model.SetRecommendedSelections();
        model.Update();
        return model.GetUsedStocks();
    }

    const CardMaster _card{.RarityPrimaryKey = 4, .CharacterPrimaryKey = 11};
};

TEST_F(UseItemSelectModelTest, SmallItemsAreRecommendedBeforeLargeOnes)
{
    StandardUseItemSelectModel model(900, 1000, {{Fifty, 5}, {Ten, 10}});
    EXPECT_THAT(Recommended(model), ElementsAre(Pair(Ten, 10)));
    model.Reset(990);
    EXPECT_THAT(model.GetUsedStocks(), IsEmpty());
    EXPECT_EQ(model.ItemModels()[0].MaxUsableNum, 0);
    EXPECT_THAT(Recommended(model), ElementsAre(Pair(Ten, 1)));
}

TEST_F(UseItemSelectModelTest, ItemsThatSuitTheCardAreUsedFirst)
{
    CardUpgradeItemSelectModel model(1000, 9000, {{ForOthers, 1}, {Fifty, 5}, {ForCharacter, 2}, {ForRarity, 3}},
                                     &_card);
    EXPECT_THAT(Recommended(model), ElementsAre(Pair(ForRarity, 2), Pair(ForCharacter, 1)));
    EXPECT_EQ(model.CurrentValue(), 9000);
    for (const UseItemModel& item : model.ItemModels())
        EXPECT_EQ(item.MaxUsableNum, item.UsingNum);
}

TEST_F(UseItemSelectModelTest, TheRecommendationIsCorrectForThousandsOfHugeItems)
{
    CardUpgradeItemSelectModel model(0, 400'000, {{Huge, 9999}}, &_card);
    EXPECT_THAT(Recommended(model), ElementsAre(Pair(Huge, 2)));
}

TEST_F(UseItemSelectModelTest, ALimitBreakRecommendationNeverExceedsTheNeededAmount)
{
    LimitBreakItemSelectModel model(30, {{Fifteen, 1}, {Twenty, 1}});
    EXPECT_THAT(Recommended(model), ElementsAre(Pair(Twenty, 1)));

    UseItemModel& rest = model.ItemModels()[1];
    EXPECT_EQ(rest.MaxUsableNum, 1);
    rest.UsingNum = 1;
    model.Update();
    EXPECT_EQ(model.CurrentValue(), 30);
    EXPECT_EQ(model.GetUsedStocks().size(), 2u);
}

} // namespace
