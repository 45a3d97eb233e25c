#include "engine/graphics/files/EarlyTexture.h"

#include "engine/app/Frame.h"
#include "engine/graphics/gl/GraphicsDevice.h"

#include <future>

namespace Engine {
namespace {

constexpr int MostPixelsDecodedInAFrame = 256 * 256;

struct EarlyTexture {
    std::weak_ptr<Texture> texture;
    // The texture lets go of it when it has taken its pixels.
    std::weak_ptr<std::future<Bitmap>> pixels;
};

std::vector<EarlyTexture> awaitingUpload;

void UploadOneThatIsDecoded()
{
    std::erase_if(awaitingUpload, [](const EarlyTexture& early) { return early.pixels.expired(); });
    const auto decoded = std::ranges::find_if(awaitingUpload, [](const EarlyTexture& early) {
        return early.pixels.lock()->wait_for(std::chrono::seconds(0)) == std::future_status::ready;
    });
    if (decoded != awaitingUpload.end())
        decoded->texture.lock()->Upload();
}

const FrameHook uploading(FrameStep::End, UploadOneThatIsDecoded);

} // namespace

std::shared_ptr<Texture> MakeEarlyTexture(int width, int height, std::function<Bitmap()> decode, TextureOptions options)
{
    if (!GraphicsDevice::IsStarted() || width * height <= MostPixelsDecodedInAFrame)
        return std::make_shared<Texture>(width, height, std::move(decode), options);

    const auto pixels = std::make_shared<std::future<Bitmap>>(std::async(std::launch::async, std::move(decode)));
    const auto texture = std::make_shared<Texture>(width, height, [pixels] { return pixels->get(); }, options);
    awaitingUpload.push_back({texture, pixels});
    return texture;
}

} // namespace Engine
