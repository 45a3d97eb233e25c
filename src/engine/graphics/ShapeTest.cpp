#include "engine/graphics/Shape.h"

#include "engine/graphics/testing/DrawingTest.h"

namespace Engine {
namespace {

using ShapeTest = DrawingTest;

TEST_F(ShapeTest, EachCornerCanHaveItsOwnRadius)
{
    Set(Put<Shape>(WholeScreen), {{"radius", "40 0 10 0"}});

    EXPECT_TRUE(ScreenShows({{{9, 90}, Color::Black},
                             {{14, 85}, Color::White},
                             {{99, 99}, Color::White},
                             {{99, 0}, Color::Black},
                             {{95, 4}, Color::White},
                             {{0, 0}, Color::White}}));
}

TEST_F(ShapeTest, TheEdgeIsSmoothOverOnePixelAtEveryScale)
{
    const auto disc = Put<Shape>({40, 40, 20, 20});
    Set(disc, {{"radius", "pill"}});

    for (const float scale : {1.0f, 4.5f, 0.4f}) {
        disc->GetRect()->SetScale(scale);
        const Bitmap picture = Renderer::Snapshot();
        float worst = 0;
        for (float y = 0.5f; y < 100; ++y) {
            for (float x = 0.5f; x < 100; ++x) {
                const float expected = std::clamp(10 * scale - Distance(Vector2{x, y}, {50, 50}) + 0.5f, 0.0f, 1.0f);
                worst = std::max(worst, std::abs(picture.ColorAt({x, y}).r - expected));
            }
        }
        EXPECT_LT(worst, 0.15f) << scale;
    }
}

// CornerMesh draws small shapes, and OutlineMesh large ones. But a shape with a gloss line is always drawn by
// OutlineMesh. So this test draws each small shape once without a gloss line, and once with an invisible one, and
// compares the pictures.
TEST_F(ShapeTest, SmallShapesLookTheSameWithBothDrawingMethods)
{
    const auto badge = Put<Shape>({10.3f, 20.6f, 46, 34});
    Set(badge, {{"fill", "#F00 #00F8"}, {"glossColor", "#0000"}});
    for (const char* radius : {"pill", "6"}) {
        for (const char* border : {"0", "0.4", "2.5"}) {
            Set(badge, {{"radius", radius}, {"border", border}, {"gloss", "0"}});
            const Bitmap small = Renderer::Snapshot();
            Set(badge, {{"gloss", "1"}});
            const Bitmap large = Renderer::Snapshot();
            int worst = 0;
            for (std::size_t index = 0; index < small.Bytes().size(); ++index)
                worst = std::max(worst, std::abs(small.Bytes()[index] - large.Bytes()[index]));
            EXPECT_LT(worst, 28) << radius << " " << border;
        }
    }
}

TEST_F(ShapeTest, AGradientFillPassesThroughAllItsColours)
{
    const auto shape = Put<Shape>(WholeScreen);
    Set(shape, {{"radius", "20"}, {"fill", "#F00 #0F0 #00F"}, {"border", "3"}, {"gloss", "4"}, {"glossColor", "#000"}});
    EXPECT_TRUE(ScreenShows({{{10, 75}, {0.5f, 0.5f, 0}},
                             {{90, 50}, Green},
                             {{50, 25}, {0, 0.5f, 0.5f}},
                             {{2, 50}, Color::White},
                             {{3, 50}, Green},
                             {{50, 93}, Color::Black}}));

    shape->SetDirection(GradientDirection::Right);
    EXPECT_TRUE(ScreenShows({{{25, 10}, {0.5f, 0.5f, 0}}, {{75, 60}, {0, 0.5f, 0.5f}}}));
    EXPECT_THROW(Set(shape, {{"fill", "#000 #111 #222 #333"}}), FieldError);
}

TEST_F(ShapeTest, AGlowFadesWithTheDistanceFromTheShape)
{
    Set(Put<Shape>({20, 30, 60, 60}), {{"glow", "5"}, {"glowColor", "#F00"}, {"glowOffset", "0 -9.5"}});

    EXPECT_TRUE(ScreenShows({{{50, 30}, Color::White},
                             {{50, 25}, {0.84f, 0, 0}},
                             {{50, 20}, {0.5f, 0, 0}},
                             {{50, 15}, {0.16f, 0, 0}},
                             {{50, 4}, Color::Black}}));
}

} // namespace
} // namespace Engine
