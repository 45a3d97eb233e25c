#include "ui/items/ConsumeStockPopup.h"

#include "framework/popup/PopupRoot.h"
#include "master/items/StockMaster.h"
#include "ui/ColorPreset.h"
#include "ui/items/ConsumeStockElement.h"
#include "ui/items/RequiredStockList.h"
#include "ui/items/testing/ItemsTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using Result = ConsumeStockPopup::Result;

constexpr int Cassette = 101;

class ConsumeStockPopupTest : public ItemsTest {
protected:
    static Task<Result> Ask(int stockId, int consumeNum, int maxConsumeNum)
    {
        const auto popup = Await(Orvel::Popup::PopupCreator::CreateAsync<ConsumeStockPopup>());
        const Task<Result> answer =
            popup->ShowAsync({"要用嗎？", StockMaster::Get(stockId), consumeNum, "確認", "", maxConsumeNum});
        Settle();
        return answer;
    }

    static std::string Balance() { return TextsOf(Named("current")).at(0) + " > " + TextsOf(Named("after")).at(0); }
};

TEST_F(ConsumeStockPopupTest, AFixedPriceIsAcceptedOnlyByPressingOK)
{
    Give(StockMaster::FreeDiamondId, 200);
    Give(StockMaster::PaidDiamondId, 1000);
    Task<Result> answer = Ask(StockMaster::FreeDiamondId, 3000, 0);
    EXPECT_EQ(Balance(), "1,200 > -1,800");
    EXPECT_FALSE(Named("Spinner"));
    Press("OK");
    EXPECT_EQ(Await(answer), (Result{true, 3000}));
    EXPECT_FALSE(Named("window"));

    answer = Ask(StockMaster::FreeDiamondId, 300, 0);
    PressBackKey();
    EXPECT_EQ(Await(answer), (Result{false, 300}));

    answer = Ask(StockMaster::FreeDiamondId, 300, 0);
    PopupRoot::DestroyAllPopups();
    Step();
    EXPECT_TRUE(answer.IsCancelled());
}

TEST_F(ConsumeStockPopupTest, TheMaximumAmountIsAMultipleOfThePrice)
{
    const struct {
        int owned, cap, most;
    } cases[]{{10, 99, 9}, {100, 30, 30}, {100, 8, 6}, {2, 99, 0}};
    for (const auto [owned, cap, most] : cases) {
        Give(Cassette, owned);
        const Task<Result> answer = Ask(Cassette, 3, cap);
        Tap(Named("max"));
        EXPECT_EQ(Balance(), fmt::format("{} > {}", owned, owned - most));
        Press("OK");
        EXPECT_EQ(Await(answer), (Result{true, most}));
    }
}

TEST_F(ConsumeStockPopupTest, EachSpinnerStepAddsThePriceOfOneAction)
{
    Give(Cassette, 10);
    const Task<Result> answer = Ask(Cassette, 3, 99);
    EXPECT_EQ(Balance(), "10 > 7");
    EXPECT_THAT(_sounds.Take(), IsEmpty());
    Press("add");
    EXPECT_EQ(Balance(), "10 > 4");
    EXPECT_THAT(_sounds.Take(), ElementsAre(OutgameSE::Select));

    FindFirst<ConsumeStockElement>()->Render(StockMaster::Get(Cassette), 6, 5000);
    EXPECT_EQ(Balance(), "5,000 > 4,994");
    Press("取消");
    EXPECT_EQ(Await(answer), (Result{false, 6}));
}

using RequiredStockListTest = ItemsTest;

TEST_F(RequiredStockListTest, AReusedCellMarksOnlyTheShortageOfItsNewItem)
{
    constexpr int CardId = 114001;
    Give(Cassette, 5);
    Player::Data->Inventory.DuplicateCards[CardId] = 1;
    const auto list = Show(R"(<RequiredStockListElement layout="Popup/Element/RequiredStockListElement"/>)")
                          ->Find<RequiredStockListElement>()
                          ->List();
    const auto amountColor = [] { return Named("number")->Get<Label>()->GetColor(); };

    const Ref<RequiredStockCell> cell = list->Add(Cassette, 5);
    const Color usual = amountColor();
    EXPECT_TRUE(cell->IsEnough());
    EXPECT_NE(usual, ColorPreset::Shortage);
    cell->ToggleCover(true);
    list->Add(Cassette, 1);

    list->Clear();
    EXPECT_EQ(list->Add(CardId, 2, RewardCategory::DuplicateCard), cell);
    EXPECT_THAT(TextsOf(list), ElementsAre("x1", "必要", "2"));
    EXPECT_FALSE(cell->IsEnough() || Named("cover"));
    EXPECT_EQ(amountColor(), ColorPreset::Shortage);

    cell->SetData(Cassette, 4);
    EXPECT_EQ(amountColor(), usual);
}

} // namespace
