#include "engine/graphics/WarmUp.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/graphics/testing/DrawingTest.h"

namespace Engine {
namespace {

using WarmUpTest = DrawingTest;

TEST_F(WarmUpTest, PreparesInvisibleNodesForDrawing)
{
    Renderer::DrawScreen();
    const Ref<Node> screen = NewCanvas(1);
    screen->Add<CanvasGroup>()->SetAlpha(0);
    const auto texture = std::make_shared<Texture>(4, 4, [] { return Bitmap(4, 4, Color::White); });
    Put<Image>(WholeScreen, screen)->SetPicture(Picture::From(texture));
    const Ref<Shape> box = PutBox(WholeScreen, Red, screen);
    box->SetMaterial(std::make_shared<Material>("NoSuchShader"));
    box->SetActive(false);

    Await(WarmUpAsync({screen}, WithInactive));

    EXPECT_TRUE(texture->IsUploaded());
    ExpectError("NoSuchShader");
    EXPECT_TRUE(ScreenShows({{{50, 50}, Color::Black}}));
}

} // namespace
} // namespace Engine
