#include "engine/graphics/UploadAhead.h"

#include "engine/app/Frame.h"
#include "engine/graphics/LatePixels.h"
#include "engine/graphics/Picture.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/tasks/Waits.h"
#include "engine/tasks/Workers.h"

#include <map>

namespace Engine {
namespace {

// When this many pixels have been uploaded in a frame, further uploads wait for the next frame. Uploading this many
// takes about ten milliseconds on a machine without a graphics card.
constexpr int PixelsInAFrame = 1024 * 1024;

int pixelsInThisFrame = 0;

// The uploads that are running. This map is never destroyed. Otherwise its textures could be destroyed at the end of
// the program, when the graphics driver has already ended.
std::map<std::shared_ptr<Texture>, Task<>>& Uploads()
{
    static auto* uploads = new std::map<std::shared_ptr<Texture>, Task<>>;
    return *uploads;
}

// Decodes the pixels, and prepares memory for the texture. On a machine without a graphics card, textures lie in
// ordinary memory, and the first access to each page of new memory is slow. So the worker thread allocates as much
// memory as the texture will need, and writes to all of it. This function then frees the memory, and the heap gives it
// to the texture.
Task<> PrepareOnWorkerAsync(std::shared_ptr<LatePixels> awaited, int pixelsOfMemory)
{
    // 4 bytes for each pixel, a third more for mipmaps, and something for the driver, which aligns the rows.
    const std::size_t size = GraphicsDevice::IsSoftware() ? std::size_t(pixelsOfMemory) * 6 + 65536 : 0;
    const auto memory = co_await OnWorker([awaited, size] {
        if (awaited)
            awaited->Decode();
        return std::make_unique<char[]>(size);
    });
}

Task<> TakeShareAsync(int pixels)
{
    while (pixelsInThisFrame >= PixelsInAFrame)
        co_await NextFrame();
    pixelsInThisFrame += pixels;
}

Task<> UploadInStepsAsync(std::shared_ptr<Texture> texture)
{
    const int pixels = texture->Width() * texture->Height();
    const int rows = std::clamp(PixelsInAFrame / texture->Width(), 1, texture->Height());
    const auto awaited = texture->AwaitedPixels();
    if (pixels <= MostPixelsDecodedInAFrame) {
        constexpr int CostOfDecoding = 4;
        co_await TakeShareAsync(awaited ? pixels * CostOfDecoding : pixels);
        texture->UploadAhead(rows);
        co_return;
    }

    co_await TakeShareAsync(rows * texture->Width());
    int rowsNow = rows;
    if (awaited || !texture->HasDeviceCopy()) {
        // Ignores an error of the decoder. UploadAhead() then decodes the pixels again, and throws the same error to
        // the caller.
        co_await Outcome(PrepareOnWorkerAsync(awaited, texture->HasDeviceCopy() ? 0 : pixels));
        // If the texture is too large to be uploaded in one step, the first step only reserves memory, which is enough
        // work for one frame.
        rowsNow = rows < texture->Height() ? 0 : rows;
    }
    while (!texture->UploadAhead(std::exchange(rowsNow, rows)))
        co_await TakeShareAsync(rows * texture->Width());
}

const FrameHook counting(FrameStep::End, [] {
    pixelsInThisFrame = 0;
    std::erase_if(Uploads(), [](const auto& upload) { return !upload.second.IsRunning(); });
});

} // namespace

Task<> UploadAheadAsync(std::shared_ptr<Texture> texture)
{
    if (!GraphicsDevice::IsStarted() || texture->IsUploaded())
        return {};
    if (const auto known = Uploads().find(texture); known != Uploads().end() && known->second.IsRunning())
        return known->second;
    return Uploads()[texture] = UploadInStepsAsync(texture);
}

Task<> UploadAheadAsync(std::vector<std::shared_ptr<Picture>> sheet)
{
    const auto any = std::ranges::find_if(sheet, [](const auto& picture) { return picture != nullptr; });
    return any == sheet.end() ? Task<>() : UploadAheadAsync((*any)->GetTexture());
}

} // namespace Engine
