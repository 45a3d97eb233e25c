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

// About ten milliseconds where the processor draws.
constexpr int PixelsInAFrame = 1024 * 1024;

int pixelsInThisFrame = 0;

// Those that are on their way. Never destroyed: textures would outlive the graphics device.
std::map<std::shared_ptr<Texture>, Task<>>& Uploads()
{
    static auto* uploads = new std::map<std::shared_ptr<Texture>, Task<>>;
    return *uploads;
}

// Where the processor draws, a texture lies in fresh memory of the heap, and each of its pages halts whoever first
// touches it. So a worker takes as much and touches it; what it gives back is what the texture gets.
Task<> PrepareOnWorkerAsync(std::shared_ptr<LatePixels> awaited, int pixelsOfMemory)
{
    // With smaller copies, if it has them, and a little for how the driver aligns its rows.
    const std::size_t size = GraphicsDevice::IsSoftware() ? std::size_t(pixelsOfMemory) * 6 + 65536 : 0;
    const auto memory = co_await OnWorker([awaited, size] {
        if (awaited)
            awaited->Decode();
        return std::make_unique<char[]>(size);
    });
}

// Waits for a frame that has time for that many pixels.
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
        // When decoding fails, the upload tells.
        co_await Outcome(PrepareOnWorkerAsync(awaited, texture->HasDeviceCopy() ? 0 : pixels));
        // The memory of what is larger is work enough for one frame.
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
