#include "engine/math/Box.h"
#include "engine/math/Color.h"
#include "engine/math/Matrix.h"
#include "engine/math/Quaternion.h"

#include <gtest/gtest.h>

namespace Engine {
namespace {

testing::AssertionResult IsNear(Vector3 actual, Vector3 expected)
{
    if (Distance(actual, expected) < 0.01f)
        return testing::AssertionSuccess();
    return testing::AssertionFailure() << actual << " is not " << expected;
}

TEST(Quaternion, RotatesAroundZBeforeXAndY)
{
    EXPECT_TRUE(IsNear(Quaternion::AboutZ(90) * Vector3{1, 0, 0}, {0, 1, 0}));
    EXPECT_TRUE(IsNear(Quaternion::FromEuler({90, 0, 90}) * Vector3{1, 0, 0}, {0, 0, 1}));
    EXPECT_TRUE(IsNear(Quaternion::FromEuler({90, 90, 90}) * Vector3{1, 0, 0}, {1, 0, 0}));
}

TEST(Quaternion, ConvertsBackToTheSameAngles)
{
    for (const Vector3 angles : {Vector3{0, 0, 135}, {20, -50, 170}, {-80, 120, -10}, {90, 30, 0}, {-90, -45, 0}})
        EXPECT_TRUE(IsNear(Quaternion::FromEuler(angles).ToEuler(), angles));
}

TEST(Quaternion, InterpolatesAlongTheShorterWay)
{
    EXPECT_NEAR(Lerp(Quaternion::AboutZ(10), Quaternion::AboutZ(330), 0.5f).ToEuler().z, -10, 0.01f);
}

TEST(Matrix, ScalesThenTurnsThenMoves)
{
    const Matrix matrix = Matrix::Compose({10, 20, 0}, Quaternion::AboutZ(90), {2, 3, 1});
    EXPECT_TRUE(IsNear(matrix.TransformPoint({1, 1, 0}), {7, 22, 0}));
    EXPECT_TRUE(IsNear(matrix.TransformBox({0, 0, 1, 1}).Size(), {3, 2, 0}));
}

TEST(Matrix, AnInverseUndoesItsMatrixAndAFlatMatrixHasNone)
{
    const Matrix matrix = Matrix::Perspective(60, 1.5f, 1, 20)
                          * Matrix::Compose({1, 2, 8}, Quaternion::FromEuler({10, 20, 30}), {2, 1, 3});
    EXPECT_TRUE(IsNear(matrix.Inverse()->Project(matrix.Project({1, -2, 0.5f})), {1, -2, 0.5f}));
    EXPECT_FALSE(Matrix::Compose({}, {}, {1, 0, 1}).Inverse());
}

TEST(Box, BoxesThatOnlyTouchDoNotOverlap)
{
    const Box left{0, 0, 10, 10};
    const Box right{10, 0, 10, 10};
    EXPECT_FALSE(left.Overlaps(right));
    EXPECT_FALSE(left.Contains(Vector2{10, 5}));
    EXPECT_TRUE(right.Contains(Vector2{10, 5}));
    EXPECT_EQ(left.Intersection({5, -5, 20, 8}), (Box{5, 0, 5, 3}));
    EXPECT_TRUE(left.Intersection({30, 30, 5, 5}).IsEmpty());
}

TEST(Color, ParsesHexCodesAndNames)
{
    const std::pair<std::string_view, std::string_view> cases[] = {
        {"#f80", "#FF8800FF"},      {"#f808", "#FF880088"}, {"#FF4FA8", "#FF4FA8FF"},
        {"#ff4fa880", "#FF4FA880"}, {"Red", "#FF0000FF"},
    };
    for (const auto& [text, expected] : cases)
        EXPECT_EQ(ParseColor(text).value_or(Color::Clear).ToHex(), expected) << text;
    for (const std::string_view text : {"", "#", "#12345", "#12g", "#-1-1-1", "FF4FA8", "reddish"})
        EXPECT_FALSE(ParseColor(text)) << text;
}

TEST(Color, AHueOutsideTheRangeWrapsAround)
{
    EXPECT_EQ(Color::FromHsv(0, 1, 1).ToHex(), "#FF0000FF");
    EXPECT_EQ(Color::FromHsv(1.5f, 1, 1).ToHex(), "#00FFFFFF");
    EXPECT_EQ(Color::FromHsv(-1.0f / 3, 0.6f, 1).ToHex(), "#6666FFFF");
}

} // namespace
} // namespace Engine
