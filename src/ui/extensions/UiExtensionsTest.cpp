#include "engine/canvas/Rect.h"
#include "engine/testing/WidgetTest.h"
#include "ui/extensions/ComponentExtensions.h"
#include "ui/extensions/EnumerableExtensions.h"
#include "ui/extensions/TransformExtensions.h"
#include "ui/extensions/Vector2Extensions.h"

namespace {

using UiExtensionsTest = WidgetTest;

TEST_F(UiExtensionsTest, CombinationsComeInTheOrderOfTheList)
{
    const std::pair<int, const char*> cases[] = {
        {0, "|"}, {2, "AB|AC|AD|BC|BD|CD|"}, {3, "ABC|ABD|ACD|BCD|"}, {4, "ABCD|"}, {5, ""}};
    for (const auto& [length, expected] : cases) {
        std::string all;
        for (const auto& letters : EnumerableExtensions::CreateCombination<char>({'A', 'B', 'C', 'D'}, length))
            all += std::string(letters.begin(), letters.end()) + "|";
        EXPECT_EQ(all, expected);
    }
}

TEST_F(UiExtensionsTest, VarianceAndAverage)
{
    EXPECT_EQ(EnumerableExtensions::GetVariance(std::array{1.0f, 2.0f, 3.0f, 4.0f}), 1.25f);
    EXPECT_EQ(EnumerableExtensions::GetVariance({}), 0);
    EXPECT_EQ(Vector2Extensions::Average(std::array{Vector2{0, 2}, Vector2{4, 4}}), (Vector2{2, 3}));
    EXPECT_THROW(Vector2Extensions::Average({}), std::invalid_argument);
}

TEST_F(UiExtensionsTest, AChildIsCopiedPlacedOnAPixelAndDestroyed)
{
    const Ref<Node> parent =
        Show(R"(<Node><Node size="400" pos="70 0" scale="2"><Node anchor="top left" size="9"/></Node></Node>)")
            ->Child(0);
    const Ref<Rect> copy = ComponentExtensions::Clone(parent->Child(0)->GetRect());
    TransformExtensions::SetScreenPosition(copy, {300, 200});
    EXPECT_LT(Distance(TransformExtensions::GetRectTransforms(parent).at(1)->WorldPosition().XY(), {300, 200}), 0.01f);

    ComponentExtensions::SetActiveFromParent(copy, false);
    EXPECT_FALSE(parent->IsActive());
    TransformExtensions::DestroyChildren(parent);
    EXPECT_EQ(parent->ChildCount(), 0);
}

} // namespace
