#include "features/items/ConvertedRewardsPopup.h"
#include "master/items/StockMaster.h"
#include "net/testing/ScreenTest.h"
#include "ui/items/ItemDetails.h"
#include "ui/items/StockIcon.h"

using namespace Shared::Objects;
using testing::ElementsAre;

namespace {

class StockListTest : public ScreenTest {
protected:
    static void Own(const OrderedMap<int, int>& stocks) { Player::Data->Inventory.Stocks = stocks; }
    static Reward Stock(int id, int num) { return {RewardCategory::Stock, id, num}; }
};

TEST_F(StockListTest, EachTabListsTheOwnedItemsInOrder)
{
    constexpr int Withdrawn = 77777;
    Own({{503, 0}, {101, 12}, {Withdrawn, 1}, {501, 3}, {12, 7}});
    Open("StockList");
    EXPECT_THAT(TextsOf("list"), ElementsAre("x7", "星火碎片", "x12", "排練卡帶"));
    Press("電力");
    EXPECT_THAT(TextsOf("list"), ElementsAre("x3", "乾電池", "x0", "里長的延長線"));
    Player::UpdateStocks({{501, 2}}); // as the header does when the player recharges the battery
    Step(2);
    EXPECT_EQ(TextsOf("list").front(), "x2");
    Press("票券");
    EXPECT_EQ(TextOf("list"), "這一格抽屜還是空的。");

    LeaveAndComeBack();
    EXPECT_EQ(TextsOf("list").at(1), "星火碎片");
}

TEST_F(StockListTest, ALongPressShowsTheItemsDetails)
{
    Own({{11, 12345}});
    Open("StockList");
    LongPress(Named("list")->Find<StockIcon>());
    EXPECT_THAT(TextOf("window"), testing::AllOf(testing::HasSubstr("餘暉碎片"), testing::HasSubstr("12,345")));
}

TEST_F(StockListTest, TheDetailsOfFreeDiamondsShowTheSumOfFreeAndPaidOnes)
{
    Open("Home");
    Own({{StockMaster::FreeDiamondId, 200}, {StockMaster::PaidDiamondId, 1000}});
    for (const auto& [id, amount] :
         {std::pair(StockMaster::FreeDiamondId, "1,200"), std::pair(StockMaster::PaidDiamondId, "1,000")}) {
        ItemDetails::ShowStockAsync(StockMaster::Get(id)).Forget();
        Settle();
        EXPECT_THAT(TextsOf("window"), testing::Contains(amount));
        Press("關閉");
    }
}

TEST_F(StockListTest, ARewardConvertedIntoSeveralItemsIsListedOnceWithAllOfThem)
{
    const auto inventory = std::make_shared<Inventory>();
    const Reward card{RewardCategory::Card, Player::Data->MainDeck().CardIds.at(0), 1};
    inventory->ConvertedRewards = {{card, {Stock(501, 1)}}};
    EXPECT_TRUE(ConvertedRewardsPopup::ShowAsync(inventory, true).IsDone());
    EXPECT_TRUE(ConvertedRewardsPopup::ShowAsync(nullptr, false).IsDone());

    inventory->ConvertedRewards.push_back({Stock(601, 1), {Stock(101, 5), Stock(502, 1)}});
    const Task<> shown = ConvertedRewardsPopup::ShowAsync(inventory, true);
    Settle();
    EXPECT_THAT(TextsOf("conversions"), ElementsAre("x1", "漂流箱", "x5", "排練卡帶x5", "x1", "電瓶"));
    Press("help");
    Acknowledge("關於報酬變換", "關閉");
    EXPECT_TRUE(shown.IsRunning());
    Press("關閉");
    Await(shown);
}

} // namespace
