#include "engine/graphics/UploadAhead.h"

#include "engine/app/Frame.h"
#include "engine/graphics/Picture.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/tasks/Waits.h"
#include "engine/tasks/Workers.h"

namespace Engine {
namespace {

// About ten milliseconds where the processor draws.
constexpr int PixelsInAFrame = 1024 * 1024;

// Up to here the heap has room.
constexpr int LargestSmallPicture = 128 * 1024;

int pixelsInThisFrame = 0;

// Where the processor draws, a texture lies in fresh memory of the heap, and each of its pages halts whoever first
// touches it. So a worker takes as much and touches it; what it gives back is what the texture gets.
Task<std::unique_ptr<char[]>> TouchMemoryAsync(const Texture& texture)
{
    const auto pixels = std::size_t(texture.Width()) * texture.Height();
    // With smaller copies, if it has them, and a little for how the driver aligns its rows.
    const std::size_t size = pixels * 6 + 65536;
    return OnWorker([size] { return std::make_unique<char[]>(size); });
}

const FrameHook counting(FrameStep::End, [] { pixelsInThisFrame = 0; });

} // namespace

Task<> UploadAheadAsync(std::shared_ptr<Texture> texture)
{
    if (!GraphicsDevice::IsStarted())
        co_return;
    const int rows = std::clamp(PixelsInAFrame / texture->Width(), 1, texture->Height());
    // The memory of what is larger is work enough for one frame.
    int rowsNow = rows < texture->Height() ? 0 : rows;
    std::unique_ptr<char[]> memory;
    if (GraphicsDevice::IsSoftware() && texture->Width() * texture->Height() > LargestSmallPicture)
        memory = co_await TouchMemoryAsync(*texture);
    for (bool isThere = false; !isThere; rowsNow = rows) {
        while (pixelsInThisFrame >= PixelsInAFrame)
            co_await NextFrame();
        pixelsInThisFrame += rows * texture->Width();
        memory.reset();
        isThere = texture->UploadAhead(rowsNow);
    }
}

Task<> UploadAheadAsync(std::vector<std::shared_ptr<Picture>> sheet)
{
    const auto any = std::ranges::find_if(sheet, [](const auto& picture) { return picture != nullptr; });
    return any == sheet.end() ? Task<>() : UploadAheadAsync((*any)->GetTexture());
}

} // namespace Engine
