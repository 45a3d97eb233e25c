#include "engine/graphics/Renderer.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/graphics/MeshModifier.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/graphics/testing/DrawingTest.h"

namespace Engine {
namespace {

using RendererTest = DrawingTest;

class CountingGraphic : public Graphic {
public:
    int builds = 0;

protected:
    void OnBuildMesh(Mesh& mesh) override
    {
        ++builds;
        mesh.AddQuad(Bounds(), GetColor());
    }
};

class Reddener : public MeshModifier {
    void OnBuildMesh(Mesh& mesh) override
    {
        for (Vertex& vertex : mesh.vertices)
            vertex.color *= {1, 0, 0};
    }
};

TEST_F(RendererTest, FramesAreDrawnOnlyOnRequest)
{
    const auto graphic = Put<CountingGraphic>(WholeScreen);
    Step(3);
    EXPECT_EQ(graphic->builds, 0);
    EXPECT_FALSE(GraphicsDevice::IsStarted());
}

TEST_F(RendererTest, DrawsCanvasesByOrderAndTheirNodesInDocumentOrder)
{
    PutBox({0, 0, 30, 100}, Blue, NewCanvas(1));
    const auto inner = PutBox({0, 0, 10, 100}, Color::White);
    inner->GetNode()->Add<Canvas>()->SetSortingOrder(2);
    PutBox({0, 0, 90, 100}, Red);
    PutBox({0, 0, 60, 100}, Green);

    EXPECT_TRUE(ScreenShows(
        {{{5, 50}, Color::White}, {{20, 50}, Blue}, {{50, 50}, Green}, {{80, 50}, Red}, {{95, 50}, Color::Black}}));
}

TEST_F(RendererTest, DoesNotDrawInactiveOrDisabledObjects)
{
    PutBox(WholeScreen, Red)->SetActive(false);
    const Ref<Node> otherCanvas = NewCanvas(1);
    PutBox(WholeScreen, Green, otherCanvas);
    otherCanvas->Get<Canvas>()->SetEnabled(false);
    const auto disabled = PutBox(WholeScreen, Red);
    disabled->SetEnabled(false);
    PutBox({0, 0, 50, 100}, Blue, disabled->GetNode());

    EXPECT_TRUE(ScreenShows({{{25, 50}, Blue}, {{75, 50}, Color::Black}}));
}

TEST_F(RendererTest, ColourTintAndGroupOpacityMultiply)
{
    canvas->Add<CanvasGroup>()->SetAlpha(0.5f);
    const auto group = Put<CanvasGroup>(WholeScreen);
    group->SetAlpha(0.8f);
    PutBox(WholeScreen, {1, 0.5f, 1}, group->GetNode())->SetTint({1, 1, 0.25f});

    EXPECT_TRUE(ScreenShows({{{50, 50}, {0.4f, 0.2f, 0.1f}}}));
}

TEST_F(RendererTest, MovingOrTintingDoesNotRebuildAMesh)
{
    const auto graphic = Put<CountingGraphic>({0, 0, 50, 50});
    Renderer::DrawScreen();
    graphic->GetRect()->SetPosition({70, 70});
    graphic->SetTint(Green);
    graphic->SetColor(Color::White);
    EXPECT_TRUE(ScreenShows({{{70, 70}, Green}, {{30, 70}, Color::Black}}));
    EXPECT_EQ(graphic->builds, 1);

    graphic->GetRect()->SetWidth(90);
    graphic->SetTint(Color::White);
    EXPECT_TRUE(ScreenShows({{{30, 70}, Color::White}}));
    const auto modifier = graphic->GetNode()->Add<Reddener>();
    EXPECT_TRUE(ScreenShows({{{30, 70}, Red}}));
    modifier->SetEnabled(false);
    EXPECT_TRUE(ScreenShows({{{30, 70}, Color::White}}));
}

TEST_F(RendererTest, AScreenCaptureShowsTheFinishedFrame)
{
    Screen::SetRenderScale(0.4f);
    const auto capture = CaptureScreen();
    PutBox({50, 50, 50, 50}, Red);

    const Bitmap picture = Await(capture)->ReadPixels();

    EXPECT_EQ(picture.Width(), 40);
    EXPECT_TRUE(LooksLike(picture.ColorAt({21, 21}), Red));
    EXPECT_TRUE(LooksLike(picture.ColorAt({18, 21}), Color::Black));
}

TEST_F(RendererTest, ThePopupBlurAffectsOnlyContentBelowThePopup)
{
    Screen::SetSize(600, 600);
    PutBox({0, 0, 50, 100}, Color::White);
    const auto backdrop = PutBox(WholeScreen, Color::White);
    PutBox({60, 0, 10, 10}, Red);

    for (const char* quality : {"PopupBlur _QUALITY_LOW", "PopupBlur _QUALITY_MID", "PopupBlur _QUALITY_HIGH"}) {
        backdrop->SetMaterial(Material::Parse(quality));
        EXPECT_TRUE(ScreenShows({{{200, 300}, Color::White},
                                 {{292, 300}, {0.82f, 0.82f, 0.82f}},
                                 {{307, 300}, {0.18f, 0.18f, 0.18f}},
                                 {{360, 30}, Red},
                                 {{359, 30}, Color::Black}},
                                0.08f))
            << quality;
    }
}

} // namespace
} // namespace Engine
