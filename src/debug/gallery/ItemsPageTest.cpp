#include "master/items/StockMaster.h"
#include "ui/items/testing/ItemsTest.h"

namespace {

using ItemsPageTest = ItemsTest;

TEST_F(ItemsPageTest, IconsAndPopupsRespondToTaps)
{
    Give(101, 20);
    Show(R"(<ItemsPage layout="Gallery/Items"/>)");
    Step(2);
    Tap(Named("reward2"));
    EXPECT_TRUE(Shows("tap: Card"));

    Press("many");
    Settle();
    const std::string lastAmount = fmt::format("x{}", StockMaster::GetList().size());
    EXPECT_FALSE(Labelled(lastAmount));
    TurnWheel(Named("RewardListView"), -50);
    StepSeconds(1);
    EXPECT_TRUE(Labelled(lastAmount));
    Press("關閉");
    StepUntil([] { return Shows("received"); });

    Press("chosen");
    Press("max");
    Press("OK");
    StepUntil([] { return Shows("ok: 18"); });
}

} // namespace
