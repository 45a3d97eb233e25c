#include "engine/graphics/UploadAhead.h"

#include "engine/graphics/Texture.h"
#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/testing/EngineTest.h"

#include <atomic>
#include <thread>

namespace Engine {
namespace {

using UploadAheadTest = EngineTest;

TEST_F(UploadAheadTest, DecodesLargePicturesOnABackgroundThread)
{
    constexpr int Side = 400;
    const auto decodedBy = std::make_shared<std::atomic<std::thread::id>>();
    const auto decode = [decodedBy] {
        *decodedBy = std::this_thread::get_id();
        Bitmap pixels(Side, Side, Color::White);
        pixels.SetPixel(7, 40, Color::Black);
        return pixels;
    };
    const auto texture = std::make_shared<Texture>(Side, Side, decode);
    Await(UploadAheadAsync(texture));
    EXPECT_EQ(decodedBy->load(), std::thread::id());

    GraphicsDevice::Start();
    const Task<> upload = UploadAheadAsync(texture);
    Await(UploadAheadAsync(texture));
    EXPECT_FALSE(upload.IsRunning());
    EXPECT_TRUE(texture->IsUploaded());
    EXPECT_NE(decodedBy->load(), std::this_thread::get_id());
    EXPECT_EQ(texture->ReadPixels(), decode());
}

} // namespace
} // namespace Engine
