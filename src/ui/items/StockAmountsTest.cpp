#include "engine/layout/Layouts.h"
#include "master/items/StockMaster.h"
#include "ui/ColorPreset.h"
#include "ui/items/StockItemAmountChangeView.h"
#include "ui/items/StockItemOneLineView.h"
#include "ui/items/StockListElement.h"
#include "ui/items/testing/ItemsTest.h"

using testing::ElementsAre;

namespace {

using StockAmountsTest = ItemsTest;

TEST_F(StockAmountsTest, ALineShowsTheOwnedAmountOfEachItem)
{
    Give(1, 200);
    Give(2, 1000);
    Give(501, 3);
    const auto line = Show(R"(<Node><StockItemOneLineView detail="yes"/></Node>)")->Find<StockItemOneLineView>();
    line->Render({1, 501}, true);
    EXPECT_THAT(TextsOf(line), ElementsAre("1200（免費 200 / 付費 1000）", "3"));
    line->Render({501}, true);
    EXPECT_THAT(TextsOf(line), ElementsAre("3"));
    line->Render({1, 501}, false);
    EXPECT_THAT(TextsOf(line), testing::IsEmpty());
}

TEST_F(StockAmountsTest, AnAmountIsHighlightedOnlyAtItsMaximum)
{
    const auto view = Show("<Node><StockItemAmountChangeView/></Node>")->Find<StockItemAmountChangeView>();
    const StockMaster* stock = StockMaster::Get(501);
    for (const int after : {stock->MaxAmount, stock->MaxAmount - 1}) {
        view->Render(stock, 1, after);
        EXPECT_THAT(TextsOf(view), ElementsAre("1", std::to_string(after)));
        EXPECT_EQ(Named("after")->Get<Label>()->GetColor() == ColorPreset::MaxAmount, after == stock->MaxAmount);
    }
}

TEST_F(StockAmountsTest, AListShowsAnAmountForEachItem)
{
    PublishPictures({"ondemand/stock/stock_00501.png", "ondemand/stock/stock_00502.png"});
    const auto list = Instantiate(Layouts::Load<StockListElement>("Popup/Element/StockListElement"), Show("<Node/>"));
    Await(list->SetStocks({{502, 4}, {501, 9}}));
    EXPECT_THAT(TextsOf(list), ElementsAre("x4", "x9"));
}

} // namespace
