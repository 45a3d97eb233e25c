#include "engine/graphics/files/EarlyTexture.h"

#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/testing/EngineTest.h"

#include <atomic>
#include <thread>

namespace Engine {
namespace {

using EarlyTextureTest = EngineTest;

TEST_F(EarlyTextureTest, IsDecodedBesideTheFramesButOnlyInARunThatDraws)
{
    const auto decodedBy = std::make_shared<std::atomic<std::thread::id>>();
    const auto decode = [decodedBy] {
        *decodedBy = std::this_thread::get_id();
        Bitmap pixels(300, 300, Color::White);
        pixels.SetPixel(7, 40, Color::Black);
        return pixels;
    };
    const auto unused = MakeEarlyTexture(300, 300, decode, {});
    Step(3);
    EXPECT_EQ(decodedBy->load(), std::thread::id());

    GraphicsDevice::Start();
    const auto texture = MakeEarlyTexture(300, 300, decode, {});
    MakeEarlyTexture(300, 300, decode, {}); // dropped before its turn
    Step(3);
    texture->Upload();
    EXPECT_NE(decodedBy->load(), std::this_thread::get_id());
    EXPECT_EQ(texture->ReadPixels(), decode());
}

} // namespace
} // namespace Engine
