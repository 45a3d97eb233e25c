#include "engine/graphics/world/Camera.h"

#include "engine/graphics/RectMask.h"
#include "engine/graphics/testing/DrawingTest.h"
#include "engine/graphics/world/Sprite.h"

namespace Engine {
namespace {

// The screen shows 10 × 10 units around the origin.
class CameraTest : public DrawingTest {
protected:
    CameraTest() { camera->SetViewSize(5); }

    // The sprite is 2 × 2 units large.
    static Ref<Sprite> PutSprite(Vector3 position, Color color, Vector2 pivot = {0.5f, 0.5f})
    {
        const auto sprite = Make<Sprite>();
        sprite->SetPicture(Picture::From(std::make_shared<Texture>(Bitmap(200, 200, color)), {.pivot = pivot}));
        sprite->GetRect()->SetLocalPosition(position);
        return sprite;
    }

    Ref<Camera> camera = Make<Camera>();
};

TEST_F(CameraTest, ASpriteIsPlacedByItsPivot)
{
    const auto sprite = PutSprite({1, 2, 0}, Red, {0, 0});
    EXPECT_TRUE(ScreenShows({{{60, 70}, Red}, {{79, 89}, Red}, {{59, 80}, Color::Black}, {{80, 80}, Color::Black}}));

    sprite->SetFlipX(true);
    camera->GetRect()->SetLocalPosition({0, 2, -10});
    EXPECT_TRUE(ScreenShows({{{45, 55}, Red}, {{65, 55}, Color::Black}}));
}

TEST_F(CameraTest, DrawsSpritesByOrderThenDistanceThenDocumentOrder)
{
    PutSprite({-1.5f, 0, 9}, Red)->SetSortingOrder(1);
    PutSprite({-0.5f, 0, 1}, Green);
    PutSprite({1.5f, 0, 2}, Color::White);
    PutSprite({0.5f, 0, 2}, Blue);

    EXPECT_TRUE(ScreenShows({{{40, 50}, Red}, {{50, 50}, Green}, {{60, 50}, Blue}, {{70, 50}, Color::White}}));
}

TEST_F(CameraTest, ACanvasCoversTheWorldUnlessACameraDrawsIt)
{
    PutBox(WholeScreen, Green);
    PutSprite({-2, 0, 0}, Red)->SetSortingOrder(1);
    PutSprite({2, 0, 0}, Blue);
    EXPECT_TRUE(ScreenShows({{{30, 50}, Green}}));

    canvas->Get<Canvas>()->SetCamera(camera);
    EXPECT_TRUE(ScreenShows({{{30, 50}, Red}, {{70, 50}, Green}}));
}

TEST_F(CameraTest, DrawsWorldsInCanvasesAndCanvasesInWorlds)
{
    const auto sprite = PutSprite({}, Red);
    sprite->GetNode()->SetParent(canvas);
    sprite->GetRect()->SetStartsWorld(true);
    sprite->GetRect()->SetLocalPosition({-2, 0, 0});
    const auto sign = Make<Shape>();
    Set(sign->GetNode()->Add<Canvas>(), {{"inWorld", "yes"}});
    sign->GetRect()->SetSize({2, 2});
    sign->GetRect()->SetLocalPosition({2, 0, 0});

    EXPECT_TRUE(ScreenShows({{{30, 50}, Red}, {{70, 50}, Color::White}, {{2, 0}, Color::Black}}));
}

TEST_F(CameraTest, ARectangleMaskClipsOnlyItsChildren)
{
    PutSprite({2, 0, 0}, Blue);
    const auto mask = Make<RectMask>();
    mask->GetRect()->SetSize({2, 1});
    PutSprite({}, Red)->GetNode()->SetParent(mask->GetNode());
    EXPECT_TRUE(ScreenShows({{{50, 50}, Red}, {{50, 57}, Color::Black}, {{70, 57}, Blue}}));

    mask->SetEnabled(false);
    EXPECT_TRUE(ScreenShows({{{50, 57}, Red}}));
}

TEST_F(CameraTest, CamerasDrawTheirLayersInOrderOfDepth)
{
    PutSprite({0, 0, 0}, Red)->GetNode()->SetLayer(3);
    PutSprite({1, 0, 0}, Color::White);
    camera->SetLayers({3});
    const auto earlier = Make<Camera>();
    Set(earlier, {{"viewSize", "5"}, {"depth", "-1"}, {"layers", "0"}, {"clearColor", "#0F0"}});
    earlier->OnDrawn.Add(Owner::Program(), [](const std::shared_ptr<RenderTexture>& target) {
        target->Apply(Material::Parse("Gradient _From=#0FF _To=#0FF"));
    });

    EXPECT_TRUE(ScreenShows({{{55, 50}, Red}, {{65, 50}, {0, 1, 1}}, {{10, 10}, Green}}));
}

TEST_F(CameraTest, ALayoutSelectsLayersByNameOrNumber)
{
    Set(camera, {{"layers", "Stage 3"}});
    EXPECT_TRUE(camera->Sees(LayerNamed("Stage")));
    EXPECT_TRUE(camera->Sees(3));
    EXPECT_FALSE(camera->Sees(LayerNamed("Portrait")));
    EXPECT_FALSE(camera->Sees(0));
}

TEST_F(CameraTest, ADisabledCameraCanDrawIntoItsTexture)
{
    PutSprite({0, 4, 0}, Red);
    camera->SetTarget(std::make_shared<RenderTexture>(20, 10));
    camera->SetEnabled(false);

    camera->Render();

    EXPECT_TRUE(LooksLike(camera->Target()->ReadPixels().ColorAt({10, 9}), Red));
    EXPECT_TRUE(LooksLike(camera->Target()->ReadPixels().ColorAt({12, 9}), Color::Clear));
}

TEST_F(CameraTest, PerspectivePointsConvertBetweenScreenAndWorld)
{
    Set(camera, {{"orthographic", "no"}, {"fieldOfView", "90"}});
    camera->GetRect()->SetLocalPosition({0, 5, -10});
    camera->GetRect()->SetAngles({30, 10, 0});
    const Vector3 point = camera->ToWorld({20, 70}, 12);
    PutSprite(point, Red);

    EXPECT_LT(Distance(camera->ToScreen(point), {20, 70}), 0.01f);
    EXPECT_TRUE(ScreenShows({{{20, 70}, Red}, {{30, 70}, Color::Black}}));
}

} // namespace
} // namespace Engine
