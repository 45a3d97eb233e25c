#include "engine/canvas/Rect.h"
#include "engine/testing/WidgetTest.h"
#include "ui/NumberExtensions.h"
#include "ui/extensions/ComponentExtensions.h"
#include "ui/extensions/EnumExtensions.h"
#include "ui/extensions/EnumerableExtensions.h"
#include "ui/extensions/TransformExtensions.h"
#include "ui/extensions/Vector2Extensions.h"
#include "ui/input/InputValidate.h"
#include "ui/sorting/FilterTypes.h"

namespace {

using UiExtensionsTest = WidgetTest;

TEST_F(UiExtensionsTest, WhenAListIsSplitTheLastChunkMayBeSmaller)
{
    using Chunks = std::vector<std::vector<int>>;
    EXPECT_EQ(EnumerableExtensions::Chunk<int>({1, 2, 3, 4, 5}, 2), (Chunks{{1, 2}, {3, 4}, {5}}));
    EXPECT_EQ(EnumerableExtensions::Chunk<int>({1, 2}, 2), (Chunks{{1, 2}}));
    EXPECT_EQ(EnumerableExtensions::Chunk<int>({1, 2}, 0), Chunks(1));
    EXPECT_EQ(EnumerableExtensions::Chunk<int>({}, 2), Chunks());
}

TEST_F(UiExtensionsTest, GetNextWrapsAroundAtBothEndsOfAnEnum)
{
    using enum MusicFilterType;
    EXPECT_EQ(EnumExtensions::GetNext(Favorites), Category);
    EXPECT_EQ(EnumExtensions::GetNext(Category, -5), Favorites);
    EXPECT_EQ(EnumExtensions::GetNext(static_cast<MusicFilterType>(99)), Category);
}

TEST_F(UiExtensionsTest, EachNumberHasItsOrdinalSuffix)
{
    const std::pair<int, const char*> cases[] = {{0, "th"},  {1, "st"},   {22, "nd"},  {3, "rd"}, {4, "th"},
                                                 {11, "th"}, {113, "th"}, {101, "st"}, {-1, "th"}};
    for (const auto& [number, suffix] : cases)
        EXPECT_EQ(NumberExtensions::GetOrdinal(number), suffix) << number;
    EXPECT_EQ(InputValidate::Cleanup("A\r\n夜\U0001F600"), "A夜");
}

TEST_F(UiExtensionsTest, VarianceAndAverageAreCorrect)
{
    EXPECT_EQ(EnumerableExtensions::GetVariance(std::array{1.0f, 2.0f, 3.0f, 4.0f}), 1.25f);
    EXPECT_EQ(EnumerableExtensions::GetVariance({}), 0);
    EXPECT_EQ(Vector2Extensions::Average(std::array{Vector2{0, 2}, Vector2{4, 4}}), (Vector2{2, 3}));
    EXPECT_THROW(Vector2Extensions::Average({}), std::invalid_argument);
}

TEST_F(UiExtensionsTest, ACopyCanBePlacedAtAScreenPosition)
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
