#include "engine/graphics/WarmUp.h"

#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/graphics/testing/DrawingTest.h"

namespace Engine {
namespace {

using WarmUpTest = DrawingTest;

TEST_F(WarmUpTest, MeetsTheShaderOfAHiddenGraphicBeforeItIsShown)
{
    const auto hidden = PutBox(WholeScreen, Red);
    hidden->SetMaterial(std::make_shared<Material>("NoSuchShader"));
    hidden->SetActive(false);
    WarmUp(canvas);
    EXPECT_FALSE(GraphicsDevice::IsStarted());

    Renderer::DrawScreen();
    WarmUp(canvas);
    ExpectError("NoSuchShader");
    EXPECT_TRUE(ScreenShows({{{50, 50}, Color::Black}}));
}

} // namespace
} // namespace Engine
