#include "engine/graphics/TextureImage.h"
#include "engine/graphics/testing/DrawingTest.h"
#include "ui/effects/Autograph.h"
#include "ui/effects/DistortableImage.h"
#include "ui/effects/RadarChart.h"
#include "ui/effects/UIGradient.h"
#include "ui/effects/UIRotateSoftMaskImage.h"

namespace {

class EffectsTest : public DrawingTest {
protected:
    static std::shared_ptr<Texture> Halves(Color left, Color right)
    {
        Bitmap bitmap(100, 100, right);
        bitmap.Paste(Bitmap(50, 100, left), 0, 0);
        return std::make_shared<Texture>(bitmap);
    }

    static void ExpectVertices(Graphic& graphic, std::vector<Vector2> expected)
    {
        const std::vector<Vertex>& vertices = graphic.GetMesh().vertices;
        ASSERT_EQ(vertices.size(), expected.size());
        for (std::size_t index = 0; index < expected.size(); ++index)
            EXPECT_LT(Distance(vertices[index].position.XY(), expected[index]), 0.01f) << vertices[index].position;
    }
};

TEST_F(EffectsTest, ARadarChartsAxesRunClockwiseFromTheTop)
{
    const auto chart = Put<RadarChart>({0, 0, 100, 60});
    Set(chart, {{"_values", "1 1 0 0.5"}});

    ExpectVertices(*chart, {{0, 0}, {0, 30}, {50, 0}, {0, 0}, {-25, 0}});
    EXPECT_TRUE(ScreenShows({{{60, 35}, Color::White}, {{45, 35}, Color::White}, {{55, 25}, Color::Black}}));
}

TEST_F(EffectsTest, ARadarChartMovesEvenlyToNewValues)
{
    const auto chart = Put<RadarChart>(WholeScreen);
    Set(chart, {{"_values", "0 1 1 1"}});
    EXPECT_THROW(Await(chart->AnimateAsync({1, 1, 1}, 1)), std::invalid_argument);

    const Task<> animation = chart->AnimateAsync({1, 0, 1, 1, 9}, 1);
    StepSeconds(0.5f);
    EXPECT_NEAR(chart->GetMesh().vertices[1].position.y, 25, 1);
    Await(animation);
    ExpectVertices(*chart, {{0, 0}, {0, 50}, {0, 0}, {0, -50}, {-50, 0}});

    chart->AnimateAsync({0, 0, 0, 0}, 1).Forget();
    Destroy(chart);
    Step(3);
}

TEST_F(EffectsTest, PullingACornerMovesOnlyThatCorner)
{
    const auto image = Put<DistortableImage>(WholeScreen);
    image->SetTopLeftPosition({-10, 0});
    ExpectVertices(*image, {{-50, -50}, {-60, 50}, {50, 50}, {50, -50}});

    image->GetRect()->SetPivot({0, 0});
    ExpectVertices(*image, {{0, 0}, {-10, 100}, {100, 100}, {100, 0}});
}

TEST_F(EffectsTest, ASoftMaskImageFillsItsPicturesShapeWithAColourTexture)
{
    const auto image = Put<UISoftMaskImage>(WholeScreen);
    image->SetPicture(Picture::From(Halves(Blue, Blue.WithAlpha(0.5f))));
    image->SetColorTexture(Halves(Red, Green));
    EXPECT_TRUE(ScreenShows({{{25, 50}, Red}, {{75, 50}, {0, 0.5f, 0}}}));

    image->SetColorTexture(nullptr);
    image->SetMaterial(nullptr);
    Step();
    EXPECT_TRUE(ScreenShows({{{25, 50}, Red}}));
}

TEST_F(EffectsTest, TheColourTextureRotatesWithTheGameClock)
{
    const auto image = Put<UIRotateSoftMaskImage>(WholeScreen);
    Set(image, {{"_speed", "3.14159"}});
    image->SetColorTexture(Halves(Red, Green));
    EXPECT_TRUE(ScreenShows({{{25, 75}, Red}, {{75, 75}, Green}}));

    StepSeconds(0.5f);
    EXPECT_TRUE(ScreenShows({{{75, 75}, Red}, {{25, 25}, Green}}));
}

TEST_F(EffectsTest, AGradientTintsAnImageFromLeftToRight)
{
    const auto image = Put<Image>(WholeScreen);
    image->SetColor({1, 0.5f, 1});
    const auto gradient = image->GetNode()->Add<UIGradient>();
    image->GetMesh();

    gradient->SetColor(Green, Blue);

    EXPECT_TRUE(ScreenShows({{{0, 50}, {0, 0.5f, 0}}, {{50, 50}, {0, 0.25f, 0.5f}}, {{99, 50}, Blue}}));
}

TEST_F(EffectsTest, AnAutographAppearsInTheOrderOfItsDissolveTexture)
{
    const auto autograph = Put<TextureImage>(WholeScreen)->GetNode()->Add<Autograph>();
    Bitmap stroke(100, 100);
    stroke.Paste(Bitmap(100, 20, Color::White), 0, 40);
    const auto textureField = [&](const char* name) -> auto& {
        return dynamic_cast<Setting<std::shared_ptr<Texture>>&>(*autograph->FindField(name));
    };
    textureField("_mainTex") = std::make_shared<Texture>(stroke);
    textureField("_dissolveTex") = Halves(Color::Black, Color::White);
    Set(autograph, {{"_outlineType", "Outer"}, {"_outlineColor", "red"}});

    Step();
    EXPECT_TRUE(ScreenShows({{{25, 50}, Color::Black}}));
    autograph->SetThreshold(0.5f);
    Step();
    EXPECT_TRUE(ScreenShows({{{25, 50}, Color::White}, {{75, 50}, Color::Black}, {{25, 62}, Color::Black}}));
    autograph->SetThreshold(1);
    autograph->SetOutlineWidth(4);
    Step();
    EXPECT_TRUE(ScreenShows({{{75, 50}, Color::White}, {{75, 62}, Red}, {{75, 66}, Color::Black}}));
}

} // namespace
