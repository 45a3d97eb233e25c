#include "engine/graphics/Mask.h"

#include "engine/graphics/Image.h"
#include "engine/graphics/RectMask.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/testing/DrawingTest.h"

namespace Engine {
namespace {

class MaskTest : public DrawingTest {
protected:
    Ref<Node> PutRoundMask(Box place, Ref<Node> parent = {})
    {
        const auto shape = PutBox(place, Blue, parent);
        shape->SetRadii(CornerRadii::All(CornerRadii::Pill));
        shape->GetNode()->Add<Mask>()->SetShowsGraphic(false);
        return shape->GetNode();
    }

    // Adds a mask with a picture. The picture is opaque only at the bottom left, in an area of this size.
    Ref<Node> PutPictureMask(int opaqueWidth, int opaqueHeight, Ref<Node> parent = {})
    {
        Bitmap bitmap(100, 100);
        bitmap.Paste(Bitmap(opaqueWidth, opaqueHeight, Blue), 0, 100 - opaqueHeight);
        const auto image = Put<Image>(WholeScreen, parent);
        image->SetPicture(Picture::From(std::make_shared<Texture>(bitmap)));
        image->GetNode()->Add<Mask>();
        return image->GetNode();
    }

    Ref<Node> Flood(Ref<Node> parent) { return PutBox({-200, -200, 500, 500}, Red, parent)->GetNode(); }
};

TEST_F(MaskTest, NestedRectangleMasksShowOnlyTheirOverlap)
{
    const auto outer = Put<RectMask>({10, 10, 50, 50});
    const Ref<Node> content = Flood(Put<RectMask>({20, -10, 70, 100}, outer->GetNode())->GetNode());
    PutBox({90, 90, 10, 10}, Green);

    EXPECT_TRUE(ScreenShows(
        {{{29, 30}, Color::Black}, {{30, 30}, Red}, {{59, 59}, Red}, {{60, 30}, Color::Black}, {{95, 95}, Green}}));
    EXPECT_FALSE(Mask::Hides(content, {40, 30}));
    EXPECT_TRUE(Mask::Hides(content, {70, 30}));

    outer->SetEnabled(false);
    EXPECT_TRUE(ScreenShows({{{70, 30}, Red}}));
    EXPECT_FALSE(Mask::Hides(content, {70, 30}));
}

TEST_F(MaskTest, AShapeMaskHasASmoothEdge)
{
    const Ref<Node> pill = PutRoundMask({10, 39.5f, 80, 21});
    const Ref<Node> content = Flood(pill);
    EXPECT_TRUE(ScreenShows({{{50, 50}, Red}, {{50, 60}, {0.5f, 0, 0}}, {{11, 58}, Color::Black}}));
    EXPECT_TRUE(Mask::Hides(content, {11, 58}));

    pill->GetRect()->SetTurn(45);
    EXPECT_TRUE(ScreenShows({{{72, 72}, Red}, {{72, 28}, Color::Black}}));
    EXPECT_FALSE(Mask::Hides(content, {72, 72}));
}

TEST_F(MaskTest, NestedShapeMasksShowOnlyTheirOverlap)
{
    Flood(PutRoundMask({-20, 20, 60, 60}, PutRoundMask({40, 0, 60, 60}, PutRoundMask({0, 0, 60, 60}))));

    // The first point lies in all three discs. Each of the others lies in only two of them, and is therefore black.
    EXPECT_TRUE(
        ScreenShows({{{50, 30}, Red}, {{50, 13}, Color::Black}, {{30, 45}, Color::Black}, {{70, 45}, Color::Black}}));
}

TEST_F(MaskTest, APictureMaskHidesContentWhereItIsTransparent)
{
    Flood(PutPictureMask(100, 50, PutPictureMask(50, 100)));
    EXPECT_TRUE(ScreenShows({{{25, 25}, Red}, {{25, 75}, Blue}, {{75, 25}, Color::Black}}));

    PutBox(WholeScreen, Green, PutPictureMask(100, 20));
    EXPECT_TRUE(ScreenShows({{{25, 10}, Green}, {{75, 10}, Green}, {{25, 25}, Red}, {{25, 75}, Blue}}));
}

} // namespace
} // namespace Engine
