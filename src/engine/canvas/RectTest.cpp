#include "engine/canvas/Rect.h"

#include "engine/app/Screen.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/testing/EngineTest.h"

namespace Engine {
namespace {

class RectTest : public EngineTest {
protected:
    static Ref<Rect> Below(Ref<Component> parent) { return Node::New("", parent->GetNode())->GetRect(); }

    Ref<Canvas> _canvas = Make<Canvas>();
};

TEST_F(RectTest, StaysAtItsAnchorsWhenTheScreenSizeChanges)
{
    const Ref<Rect> panel = Below(_canvas);
    panel->SetPivot({0, 1});
    panel->Stretch({10, 20, 30, 40});
    const Ref<Rect> corner = Below(panel);
    corner->AnchorAt({1, 0});
    corner->SetSize({100, 50});
    corner->SetPosition({-5, 5});

    EXPECT_EQ(panel->WorldBounds(), (Box{10, 40, 1880, 1020}));
    EXPECT_EQ(corner->WorldBounds(), (Box{1785, 45, 100, 50}));

    Screen::SetSize(1200, 540);
    EXPECT_EQ(panel->Size(), (Vector2{2360, 1020}));
    EXPECT_EQ(corner->WorldBounds(), (Box{1132.5f, 22.5f, 50, 25}));
    EXPECT_TRUE(corner->ContainsScreenPoint({1140, 30}));
    EXPECT_FALSE(corner->ContainsScreenPoint({1130, 30}));
}

TEST_F(RectTest, ACanvasScalesByTheSmallerScreenRatio)
{
    const struct {
        int width, height;
        std::optional<float> match;
        Vector2 units;
    } cases[] = {
        {2400, 1080, {}, {2400, 1080}}, {1440, 1080, {}, {1920, 1440}}, {540, 1200, {}, {1080, 2400}},
        {1440, 1080, 1, {1440, 1080}},  {3840, 1080, 0, {1920, 540}},   {7680, 1080, 0.5f, {3840, 540}},
    };
    for (const auto& each : cases) {
        Screen::SetSize(each.width, each.height);
        _canvas->SetMatch(each.match);
        EXPECT_EQ(_canvas->GetRect()->Size(), each.units) << each.width << " x " << each.height;
    }
}

TEST_F(RectTest, CanvasesSortByOrderThenByAge)
{
    const Ref<Canvas> top = Make<Canvas>();
    top->SetSortingOrder(100);
    const Ref<Canvas> younger = Make<Canvas>();
    Make<Canvas>()->SetEnabled(false);
    _canvas->SetActive(false);
    _canvas->SetActive(true);

    EXPECT_EQ(Canvas::All(), (std::vector{_canvas, younger, top}));
}

TEST_F(RectTest, CanKeepItsWorldPositionWhenItsParentChanges)
{
    const Ref<Rect> turned = Below(_canvas);
    turned->SetPosition({100, 0});
    turned->SetTurn(90);
    turned->SetScale(2);
    const Ref<Rect> moved = Below(_canvas);
    moved->SetPosition({100, 40});

    SetParent(moved->GetNode(), turned->GetNode(), Keep::World);
    EXPECT_LT(Distance(moved->WorldPosition(), {1060, 580, 0}), 0.01f);
    EXPECT_LT(Distance(moved->Position(), {20, 0}), 0.01f);
    EXPECT_NEAR(moved->Turn(), -90, 0.01f);
    EXPECT_FLOAT_EQ(moved->Scale().x, 0.5f);

    SetParent(moved->GetNode(), _canvas->GetNode());
    EXPECT_LT(Distance(moved->WorldPosition(), {980, 540, 0}), 0.01f);
}

TEST_F(RectTest, TheWorldCornersCanBeSet)
{
    const Ref<Rect> rect = Below(_canvas);
    rect->Stretch();
    rect->SetWorldCorners({100, 200, 0}, {400, 300, 0});
    EXPECT_EQ(rect->WorldCorners()[1], Vector3(100, 300, 0));
    EXPECT_EQ(rect->WorldCorners()[3], Vector3(400, 200, 0));
}

TEST_F(RectTest, AWorldInsideACanvasHasItsOwnCoordinates)
{
    const Ref<Rect> world = Below(_canvas);
    world->SetStartsWorld(true);
    const Ref<Transform> sprite = Below(world);
    sprite->SetLocalPosition({1, 2, 3});

    EXPECT_EQ(sprite->WorldPosition(), Vector3(1, 2, 3));
    EXPECT_FALSE(Canvas::Of(*sprite->GetNode()));
}

TEST_F(RectTest, NestedGroupsMultiplyTheirOpacity)
{
    const Ref<CanvasGroup> outer = _canvas->GetNode()->Add<CanvasGroup>();
    const Ref<Node> node = Below(_canvas)->GetNode();
    outer->SetAlpha(0.5f);
    outer->SetInteractable(false);
    node->Add<CanvasGroup>()->SetAlpha(0.5f);

    EXPECT_FLOAT_EQ(CanvasGroup::AlphaOf(*node), 0.25f);
    EXPECT_FALSE(CanvasGroup::IsInteractable(*node));
    EXPECT_TRUE(CanvasGroup::CatchesTouches(*node));
    outer->SetEnabled(false);
    EXPECT_TRUE(CanvasGroup::IsInteractable(*node));
}

} // namespace
} // namespace Engine
