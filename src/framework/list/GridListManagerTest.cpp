#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "engine/testing/WidgetTest.h"
#include "engine/widgets/ScrollView.h"
#include "framework/list/HorizontalGridListManager.h"
#include "framework/list/VerticalGridListManager.h"

#include <numeric>

namespace {

using enum ScrollSnapMode;

int bindings = 0;

struct CountingCell : ListItemViewBase<int, std::string> {
    void UpdateData(const int& data) override
    {
        shown = data;
        ++bindings;
    }

    int shown = -1;
};

struct CountingRows : VerticalGridListManager<CountingCell, int, std::string> {};
struct CountingColumns : HorizontalGridListManager<CountingCell, int, std::string> {};

REGISTER_COMPONENT(CountingCell);
REGISTER_COMPONENT(CountingRows);
REGISTER_COMPONENT(CountingColumns);

// The viewport has 1000 × 900 units. An item has 200 × 200, with a gap of 20, so four items fit into a line in both
// directions.
class GridListManagerTest : public WidgetTest {
protected:
    template <class List = CountingRows> Ref<List> Open(int itemCount, std::string_view itemSize = "200")
    {
        constexpr bool isVertical = std::is_same_v<List, CountingRows>;
        const Ref<Node> root = Show(fmt::format(R"(
            <Node><{0} size="1000 900" _spacing="20" _padding="10">
              <ScrollView id="_scrollRect" horizontal="{1}" vertical="{2}">
                <Node id="content"><CountingCell id="_listItem" size="{3}"/></Node>
              </ScrollView>
              <Node id="_emptyMessage" name="empty"/>
            </{0}></Node>)",
                                                Type::Of<List>().Name(), !isVertical, isVertical, itemSize));
        _scroll = root->Find<ScrollView>();
        const Ref<List> list = root->Find<List>();
        list->Initialize("context");
        list->SetList(Items(itemCount));
        return list;
    }

    static std::vector<int> Items(int count)
    {
        std::vector<int> items(count);
        std::iota(items.begin(), items.end(), 0);
        return items;
    }

    std::vector<Ref<CountingCell>> Cells() const
    {
        auto cells = _scroll->GetNode()->FindAll<CountingCell>();
        std::ranges::sort(cells, {}, [](Ref<CountingCell> cell) { return cell->ID; });
        return cells;
    }

    // Returns the first and the last item that are shown. Checks that all items between them are shown as well, each
    // with its own data.
    std::pair<int, int> Window() const
    {
        const auto cells = Cells();
        for (int index = 0; index < std::ssize(cells); ++index) {
            EXPECT_EQ(cells[index]->ID, cells[0]->ID + index);
            EXPECT_EQ(cells[index]->shown, cells[index]->ID);
        }
        return {cells.at(0)->ID, cells.back()->ID};
    }

    void ScrollToY(float y)
    {
        _scroll->Content()->SetY(y);
        Step();
    }

    Ref<ScrollView> _scroll;
};

TEST_F(GridListManagerTest, ViewsAreCreatedOnlyForVisibleItems)
{
    const Ref<CountingRows> list = Open(100);
    EXPECT_EQ(Window(), std::pair(0, 27));
    EXPECT_EQ(Cells()[6]->GetRect()->Position(), (Vector2{450, -230}));
    EXPECT_EQ(Cells()[6]->Context, "context");
    EXPECT_FALSE(Named("empty"));

    const Ref<CountingCell> former = Cells()[0];
    list->SetList(Items(10), 500);
    EXPECT_FALSE(former);
    EXPECT_EQ(Window(), std::pair(0, 9));
    EXPECT_EQ(_scroll->Content()->Size(), (Vector2{880, 660}));
    EXPECT_EQ(list->GetContentPosition(), 0);

    list->SetList({});
    list->UpdateSelection(3, {.Mode = TopLeft});
    list->UpdateViews();
    Step();
    EXPECT_TRUE(Cells().empty());
    EXPECT_TRUE(Named("empty"));
}

TEST_F(GridListManagerTest, WideItemsFormASingleColumn)
{
    Open(100, "1200 200");
    EXPECT_EQ(Window(), std::pair(0, 6));
    Open(100, "fill 200");
    EXPECT_EQ(Window(), std::pair(0, 6));
    EXPECT_EQ(Cells()[0]->GetRect()->Width(), 980);
}

TEST_F(GridListManagerTest, ScrollingUpdatesOnlyTheItemsThatComeIntoView)
{
    const Ref<CountingRows> list = Open(10'000);
    list->Initialize("again");
    bindings = 0;
    ScrollToY(1000);
    EXPECT_EQ(Window(), std::pair(12, 39));
    EXPECT_EQ(std::exchange(bindings, 0), 12);

    _scroll->SetVerticalPosition(0);
    Step();
    EXPECT_EQ(Window(), std::pair(9972, 9999));
    EXPECT_EQ(bindings, 28);

    ScrollToY(500);
    EXPECT_EQ(Window(), std::pair(4, 31));
}

TEST_F(GridListManagerTest, ViewsWithoutAnItemAreHidden)
{
    Open(100)->SetList(Items(100), 99'999);
    EXPECT_EQ(_scroll->Content()->Position().y, 4600);
    EXPECT_EQ(Window(), std::pair(76, 99));

    ScrollToY(4000);
    EXPECT_EQ(Window(), std::pair(68, 95));
}

TEST_F(GridListManagerTest, EachSnapModeScrollsToItsTargetPosition)
{
    const struct {
        float from;
        int item;
        ScrollSnapMode mode;
        float to;
        int firstShown;
    } cases[] = {
        {0, 40, ClosestContentsRect, 1520, 20},
        {3000, 42, ClosestContentsRect, 2200, 32},
        {2000, 40, ClosestContentsRect, 2000, 32},
        {0, 9, TopLeft, 440, 0},
        {0, 40, Center, 1860, 28},
        {3000, 5, Center, -1, 0},
        {0, 40, StoredPosition, 777, 8},
    };
    const Ref<CountingRows> list = Open(100);
    ScrollToY(777);
    list->SetContentPosition();
    for (const auto& each : cases) {
        list->SetList(Items(100), each.from);
        list->UpdateSelection(each.item, {.Mode = each.mode});
        EXPECT_EQ(list->GetContentPosition(), each.to) << each.item;
        EXPECT_EQ(Window(), std::pair(each.firstShown, each.firstShown + 27)) << each.to;
    }
}

TEST_F(GridListManagerTest, SelectingDoesNotScrollAListThatFits)
{
    const Ref<CountingRows> list = Open(16);
    Step();
    for (const float seconds : {0.0f, 0.05f}) {
        list->UpdateSelection(15, {.Mode = TopLeft, .SnapDuration = seconds});
        StepSeconds(0.2f);
        EXPECT_EQ(Window(), std::pair(0, 15)) << seconds;
    }
}

TEST_F(GridListManagerTest, AQuickScrollJumpsCloseToItsTargetFirst)
{
    const Ref<CountingRows> list = Open(100);
    list->UpdateSelection(40, {.Mode = TopLeft, .SnapDuration = 0.5f, .EaseType = Ease::Linear});
    EXPECT_EQ(Window(), std::pair(0, 27));
    Step(15);
    EXPECT_NEAR(list->GetContentPosition(), 1100, 1);
    EXPECT_EQ(Window(), std::pair(12, 39));

    list->UpdateSelection(60, {.Mode = TopLeft, .SnapDuration = 0.05f});
    EXPECT_EQ(list->GetContentPosition(), 3301);
    StepSeconds(0.5f);
    EXPECT_EQ(list->GetContentPosition(), 3300);

    list->UpdateSelection(0, {.SnapDuration = 0.5f});
    list->SetList(Items(50), 300);
    StepSeconds(0.6f);
    EXPECT_EQ(list->GetContentPosition(), 300);
}

TEST_F(GridListManagerTest, ViewsShowChangedItemsAfterAnUpdate)
{
    const Ref<CountingRows> list = Open(100);
    list->DataList()[5] = 500;
    list->UpdateViews();
    EXPECT_EQ(Cells()[5]->shown, 500);
}

TEST_F(GridListManagerTest, AHorizontalGridFillsEachColumnFromTopToBottom)
{
    const Ref<CountingColumns> list = Open<CountingColumns>(100);
    EXPECT_EQ(Cells()[6]->GetRect()->Position(), (Vector2{230, -450}));

    list->UpdateSelection(9, {.Mode = TopLeft});
    EXPECT_EQ(list->GetContentPosition(), -440);
    list->UpdateSelection(40);
    EXPECT_EQ(list->GetContentPosition(), -1420);
    EXPECT_EQ(Window(), std::pair(20, 47));

    list->SetList(Items(100), -99'999);
    EXPECT_EQ(list->GetContentPosition(), -4500);
    EXPECT_EQ(Window(), std::pair(76, 99));
}

} // namespace
