#include "engine/motion/LoopList.h"

#include "engine/canvas/Rect.h"
#include "engine/testing/Trace.h"
#include "engine/testing/WidgetTest.h"
#include "engine/widgets/KeyFocus.h"
#include "engine/widgets/Selectable.h"

#include <numeric>

namespace Engine {
namespace {

using namespace Trace;
using testing::ElementsAre;

struct Tally {
    int fills = 0;
};

class NumberCell : public LoopCell<int, Tally> {
public:
    int shown = -1;

private:
    void UpdateContent(const int& item) override
    {
        shown = item;
        ++GetContext().fills;
    }
};

class NumberList : public LoopList<int, Tally> {};

REGISTER_COMPONENT(NumberCell, LoopCellBase);
REGISTER_COMPONENT(NumberList, LoopListBase);

// Items are 500 pixels apart.
class LoopListTest : public WidgetTest {
protected:
    void Build(int count, const std::string& attributes = {})
    {
        const std::string layout = R"(<Node><NumberList size="1000 1000" spacing="0.5" )" + attributes
                                   + R"(><NumberCell id="cell" size="100 100"/></NumberList></Node>)";
        list = Show(layout)->Find<NumberList>();
        list->OnSelected.Add(Owner::Program(), [](int index) { Say("", index); });
        SetCount(count);
    }

    void BuildAndDraw(int count, const std::string& attributes = {})
    {
        Build(count, attributes);
        Step();
        Heard();
    }

    void SetCount(int count) const
    {
        std::vector<int> items(count);
        std::iota(items.begin(), items.end(), 0);
        list->SetItems(items);
    }

    // The items that the cells show, from left to right.
    std::vector<int> Shown() const
    {
        auto cells = list->GetNode()->FindAll<NumberCell>();
        std::ranges::sort(cells, {}, [](const auto& cell) { return cell->GetRect()->Position().x; });
        std::vector<int> items;
        for (const auto& cell : cells)
            items.push_back(cell->shown);
        return items;
    }

    float PlaceOf(int item) const
    {
        const auto cells = list->GetNode()->FindAll<NumberCell>();
        return (*std::ranges::find(cells, item, [](const auto& cell) { return cell->Index(); }))
            ->GetRect()
            ->Position()
            .x;
    }

    void Settle() const
    {
        StepUntil([this] { return !list->IsMoving(); });
    }

    Ref<NumberList> list;
};

TEST_F(LoopListTest, CellsExistOnlyNearTheViewportAndAreReused)
{
    BuildAndDraw(1000);
    EXPECT_THAT(Shown(), ElementsAre(0, 1, 2));
    list->JumpTo(500);
    EXPECT_THAT(Shown(), ElementsAre(498, 499, 500, 501, 502));

    list->GetContext().fills = 0;
    list->ScrollTo(503, 1);
    Settle();
    EXPECT_EQ(Heard(), "500 501 502 503");
    EXPECT_EQ(list->GetContext().fills, 3);
    EXPECT_EQ(list->GetNode()->ChildCount(), 6);
}

TEST_F(LoopListTest, BeforeTheFirstFrameScrollToSkipsItsAnimation)
{
    Build(10);
    list->ScrollTo(99, 1);
    EXPECT_EQ(Heard(), "0 9");
}

TEST_F(LoopListTest, TheSelectedIndexIsClampedWhenItemsAreReplaced)
{
    BuildAndDraw(10, R"(loop="yes")");
    list->JumpTo(-3);
    SetCount(12);
    EXPECT_THAT(Shown(), ElementsAre(5, 6, 7, 8, 9));
    SetCount(3);
    SetCount(0);
    EXPECT_EQ(Heard(), "7 2 -1");
    EXPECT_TRUE(Shown().empty());
}

TEST_F(LoopListTest, ALoopingListScrollsTheShorterWayRound)
{
    const std::tuple<int, int, const char*, float> cases[] = {
        {5, 4, "4", -1}, {5, 7, "1 2", 1}, {4, 2, "1 2", 1}, {4, -2, "3 2", -1}, {2, -1, "1", -1},
    };
    for (const auto& [count, index, told, direction] : cases) {
        BuildAndDraw(count, R"(loop="yes")");
        list->ScrollTo(index, 1);
        Step();
        EXPECT_GT(list->Position() * direction, 0) << index;
        Settle();
        EXPECT_EQ(Heard(), told) << index;
    }
}

TEST_F(LoopListTest, ADraggedListSnapsToAnItem)
{
    BuildAndDraw(5);
    const Vector2 middle = CenterOf(list);
    FingerDown(middle);
    FingerMove(middle + Vector2{400, 0});
    EXPECT_NEAR(list->Position(), -0.08f, 0.005f);
    FingerMove(middle + Vector2{-400, 0});
    EXPECT_NEAR(list->Position(), 0.8f, 0.03f);
    StepSeconds(0.5f);
    FingerUp(middle + Vector2{-400, 0});
    StepSeconds(0.3f);
    EXPECT_EQ(list->Position(), 1);
}

TEST_F(LoopListTest, ATapStopsAThrownList)
{
    BuildAndDraw(100, R"(vertical="yes")");
    Drag(CenterOf(list), {0, 400}, Lift::Thrown);
    Settle();
    const float first = list->Position();
    EXPECT_GT(first, 1);
    EXPECT_EQ(first, list->SelectedIndex());

    Drag(CenterOf(list), {0, 400}, Lift::Thrown);
    TapAt(CenterOf(list));
    StepSeconds(0.4f);
    EXPECT_EQ(list->Position(), first + 1);
}

TEST_F(LoopListTest, AThrownListDoesNotJumpWhenTheFingerLifts)
{
    BuildAndDraw(100);
    FingerDown(CenterOf(list));
    for (const float way : {-50, -100, -150, -200})
        FingerMove(CenterOf(list) + Vector2{way, 0});
    const float before = list->Position();
    FingerUp(CenterOf(list) - Vector2{250, 0});
    EXPECT_NEAR(list->Position() - before, 0.1f, 0.001f);
    Step();
    EXPECT_GT(list->Position() - before, 0.15f);
}

TEST_F(LoopListTest, AShortFlickTurnsToTheNextItem)
{
    BuildAndDraw(5, R"(viewportLength="4000")");
    const auto placeAfter = [this](float way, Lift lift) {
        Drag(CenterOf(list), {way, 0}, lift);
        Settle();
        return list->Position();
    };
    EXPECT_EQ(placeAfter(-150, Lift::Thrown), 1);
    EXPECT_EQ(placeAfter(-150, Lift::Thrown), 2);
    EXPECT_EQ(placeAfter(-150, Lift::Resting), 2);
    EXPECT_EQ(placeAfter(150, Lift::Thrown), 1);
    Drag(CenterOf(list), {-150, 0}, Lift::Thrown);
    EXPECT_EQ(placeAfter(-150, Lift::Thrown), 3);
    list->JumpTo(1);

    // A fast swipe that turns back before the finger is lifted does not scroll to the next item.
    FingerDown(CenterOf(list));
    for (const float way : {-200, -400, -300, -200, -100})
        FingerMove(CenterOf(list) + Vector2{way, 0});
    FingerUp(CenterOf(list) + Vector2{-50, 0});
    Settle();
    EXPECT_EQ(list->Position(), 1);
}

TEST_F(LoopListTest, ATapDoesNotStopAnAutomaticScroll)
{
    BuildAndDraw(10);
    list->ScrollTo(5, 1);
    Step();
    TapAt(CenterOf(list));
    Settle();
    EXPECT_EQ(list->Position(), 5);

    list->ScrollTo(0, 1);
    Step();
    FingerDown(CenterOf(list), 0);
    FingerDown(CenterOf(list), 1);
    FingerUp(CenterOf(list), 0);
    FingerUp(CenterOf(list), 1);
    Settle();
    EXPECT_EQ(list->Position(), 0);
}

TEST_F(LoopListTest, ATrackpadSwipePassesManyNarrowItemsButOnlyOneWideItem)
{
    BuildAndDraw(50);
    Swipe(list, {470, 60});
    EXPECT_EQ(list->SelectedIndex(), 1);
    Swipe(list, {470, 60});
    EXPECT_EQ(list->SelectedIndex(), 2);
    Swipe(list, {4, 3});
    EXPECT_EQ(list->SelectedIndex(), 2) << "the small movements of resting fingers must not turn a page";

    list->SetViewportLength(300); // the items are now 150 units apart
    Step();
    Swipe(list, {470, 60});
    EXPECT_GT(list->SelectedIndex(), 10);
    EXPECT_LT(list->SelectedIndex(), 40);
}

TEST_F(LoopListTest, KeysAndWheelScrollUnlessScrollingIsDisabled)
{
    BuildAndDraw(5);
    PressKey(Key::Right);
    PressKey(Key::Right);
    TurnWheel(list, -1);
    Settle();
    EXPECT_EQ(list->SelectedIndex(), 3);

    list->SetScrollable(false);
    PressKey(Key::Left);
    Drag(CenterOf(list), {400, 0});
    Settle();
    EXPECT_EQ(list->Position(), 3);
}

TEST_F(LoopListTest, ArrowKeysTurnTheListUnlessAnotherWidgetHasFocus)
{
    list = Show(R"(<Node>
        <NumberList size="1000 300" spacing="0.2">
          <NumberCell id="cell" size="100 100"><Button name="one" pos="0 30" size="40"/><Button pos="0 -30" size="40"/></NumberCell>
        </NumberList>
        <Button name="left" size="100" pos="-100 -300"/><Button name="right" size="100" pos="100 -300"/>
      </Node>)")
               ->Find<NumberList>();
    SetCount(5);
    Step();
    const auto expect = [this](Key key, int selected, std::string_view focused) {
        PressKey(key);
        Settle();
        EXPECT_EQ(list->SelectedIndex(), selected);
        const Ref<Node> node = KeyFocus::Current()->GetNode();
        EXPECT_EQ(node->Name(), focused);
        if (const auto cell = node->FindAbove<NumberCell>())
            EXPECT_EQ(cell->shown, selected);
    };
    expect(Key::Right, 1, "one"); // no widget has the focus yet, so the list gets the key
    expect(Key::Right, 2, "one");
    expect(Key::Down, 2, "Button");
    expect(Key::Down, 2, "left");
    expect(Key::Right, 2, "right");
    expect(Key::Left, 2, "left");
    expect(Key::Tab, 2, "right");
    expect(Key::Tab, 2, "one");
    expect(Key::Left, 1, "one");
}

TEST_F(LoopListTest, AnArrowKeyTowardsTheListMovesTheFocusIntoIt)
{
    list = Show(R"(<Node>
        <NumberList size="1000 100" spacing="0.2"><NumberCell id="cell" size="100 100"><Button name="tab"/></NumberCell></NumberList>
        <Button name="header" size="60" pos="-450 200"/><Button name="goods" size="60" pos="-450 -200"/>
      </Node>)")
               ->Find<NumberList>();
    SetCount(3);
    Step();
    KeyFocus::Set(Named("goods")->Get<Selectable>());
    PressKey(Key::Up);
    EXPECT_EQ(KeyFocus::Current()->GetNode()->Name(), "tab");
}

TEST_F(LoopListTest, WithFillsViewTheFirstAndLastItemStopAtTheEdges)
{
    const std::tuple<int, int, float> cases[] = {{2, 0, -250}, {2, 1, 250}, {5, 0, -250}, {5, 2, 0}, {5, 4, 250}};
    for (const auto& [count, selected, x] : cases) {
        BuildAndDraw(count, R"(fillsView="yes")");
        list->JumpTo(selected);
        EXPECT_NEAR(PlaceOf(selected), x, 0.01f) << count << ", " << selected;
    }

    // With `fillsView`, the first item lies at the edge of the view when it is selected, and not in the middle. Even
    // then, the list follows the finger from the first pixel on.
    BuildAndDraw(5, R"(fillsView="yes")");
    FingerDown(CenterOf(list));
    FingerMove(CenterOf(list) + Vector2{-100, 0});
    EXPECT_LT(PlaceOf(0), -280);
    EXPECT_EQ(list->SelectedIndex(), 0);
}

TEST_F(LoopListTest, DraggingTheScrollBarMovesTheList)
{
    list = Show(R"(<Node><NumberList size="1000 1000"><NumberCell id="cell" size="100 100"/>
        <ScrollBar id="scrollBar" name="bar" size="1000 40" pos="0 -400"><Node id="handle" name="handle"/></ScrollBar>
      </NumberList></Node>)")
               ->Find<NumberList>();
    SetCount(5);
    Step();
    Drag(CenterOf(Named("handle")), {600, 0});
    EXPECT_EQ(list->Position(), 3);
}

} // namespace
} // namespace Engine
