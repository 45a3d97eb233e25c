#include "engine/canvas/Rect.h"
#include "engine/testing/WidgetTest.h"
#include "engine/text/Label.h"
#include "ui/lists/ExpandableVerticalListManager.h"
#include "ui/lists/SelectableHorizontalGridListManager.h"
#include "ui/tabs/ScrollToggleExtensions.h"

#include <numeric>

namespace {

// A row for tests. Its data is the height of the body that appears when the row is opened. If this height is negative,
// opening the row fails.
class UnfoldingTestRow : public ExpandableVerticalListItemViewBase<float> {
public:
    void UpdateData(const float& bodyHeight) override { _bodyHeight = bodyHeight; }

private:
    Task<> SetExpandDataAsync() override
    {
        if (_bodyHeight < 0)
            throw std::runtime_error("no body");
        GetNode()->AtPath("mask/body")->GetRect()->SetHeight(_bodyHeight);
        co_return;
    }

    float _bodyHeight = 0;
};

class NumberTestCell : public SelectableListItemViewBase<int> {
public:
    void UpdateData(const int& number) override { GetNode()->Find<Label>()->SetNumber(number); }
};

class UnfoldingTestList : public ExpandableVerticalListManager<UnfoldingTestRow, float> {};
class NumberTestStrip : public SelectableHorizontalGridListManager<NumberTestCell, int> {};

REGISTER_COMPONENT(UnfoldingTestRow, ExpandableRow);
REGISTER_COMPONENT(UnfoldingTestList, ExpandableRowList);
REGISTER_COMPONENT(NumberTestCell);
REGISTER_COMPONENT(NumberTestStrip);

class ListsTest : public WidgetTest {
protected:
    void ShowRows(const std::vector<float>& bodyHeights)
    {
        const Ref<Node> list = Show(R"(
            <UnfoldingTestList size="800 600">
              <UnfoldingTestRow id="_itemViewBase" height="100" active="no">
                <Toggle id="_toggle" anchor="top" size="0 100"><Node id="_toggleIcon"/></Toggle>
                <Node id="_expandableMask" name="mask" size="0"><Node id="_expandable" name="body" size="0"/></Node>
              </UnfoldingTestRow>
              <ScrollView id="_scrollRect" style="list" content.spacing="0" content.padding="0"/>
            </UnfoldingTestList>)");
        list->Find<UnfoldingTestList>()->SetList(bodyHeights);
        content = list->Find<ScrollView>()->Content();
        Step();
    }

    Ref<Toggle> TapRow(int index)
    {
        const Ref<Toggle> toggle = content->GetNode()->Child(index)->Find<Toggle>();
        Tap(toggle);
        StepSeconds(0.6f);
        return toggle;
    }

    static Ref<NumberTestStrip> ShowStrip()
    {
        const Ref<NumberTestStrip> strip = Show(R"(
            <NumberTestStrip size="600 100">
              <ScrollView id="_scrollRect" horizontal="yes" vertical="no">
                <Node id="content">
                  <NumberTestCell id="_listItem" size="100"><Button id="_button"><Text/></Button></NumberTestCell>
                </Node>
              </ScrollView>
            </NumberTestStrip>)")
                                               ->Find<NumberTestStrip>();
        strip->Initialize();
        return strip;
    }

    static std::vector<int> HundredFrom(int first)
    {
        std::vector<int> numbers(100);
        std::iota(numbers.begin(), numbers.end(), first);
        return numbers;
    }

    Ref<Rect> content;
};

TEST_F(ListsTest, AnExpandedRowIsScrolledIntoView)
{
    const struct {
        int rowCount;
        int opened;
        float position;
    } cases[] = {{10, 5, 500}, {10, 2, 0}, {6, 5, 300}};
    for (const auto& [rowCount, opened, position] : cases) {
        ShowRows(std::vector<float>(rowCount, 300));
        TapRow(opened);
        EXPECT_NEAR(content->Position().y, position, 0.5f) << opened << " of " << rowCount;

        const Ref<UnfoldingTestList> list = content->GetNode()->FindAbove<UnfoldingTestList>();
        list->SetList(std::vector<float>(rowCount, 300));
        Step();
        EXPECT_EQ(content->Position().y, 0) << "new rows must be shown from the first one";
        Destroy(list);
    }
}

TEST_F(ListsTest, ARowStaysClosedWhenLoadingFails)
{
    ShowRows({-1});
    EXPECT_FALSE(TapRow(0)->IsOn());
    ExpectError("no body");
    EXPECT_EQ(content->GetNode()->Child(0)->GetRect()->Height(), 100);
}

TEST_F(ListsTest, ATappedCellReportsItsCurrentValue)
{
    const Ref<NumberTestStrip> strip = ShowStrip();
    std::vector<int> tapped;
    strip->OnSelected().Subscribe(strip.Get(), [&](int number) { tapped.push_back(number); });
    Property<int> first(1000);
    const auto refill = ScrollToggleExtensions::Bind(first, strip);
    first.Subscribe(strip.Get(), [&](int key) { refill(HundredFrom(key), key); });
    const auto tapLeftmost = [&] {
        Step();
        TapAt(CenterOf(strip) - Vector2{250, 0});
    };

    strip->UpdateSelection(40, {.Mode = ScrollSnapMode::TopLeft, .SnapDuration = 0});
    tapLeftmost();
    first.Set(2000);
    tapLeftmost();
    first.Set(1000);
    tapLeftmost();
    EXPECT_EQ(tapped, (std::vector{1040, 2000, 1040}));
}

} // namespace
