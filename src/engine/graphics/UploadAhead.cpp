#include "engine/graphics/UploadAhead.h"

#include "engine/app/Frame.h"
#include "engine/graphics/Picture.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/tasks/Waits.h"

namespace Engine {
namespace {

// About ten milliseconds where the processor draws.
constexpr int PixelsInAFrame = 1024 * 1024;

int pixelsInThisFrame = 0;

const FrameHook counting(FrameStep::End, [] { pixelsInThisFrame = 0; });

} // namespace

Task<> UploadAheadAsync(std::shared_ptr<Texture> texture)
{
    if (!GraphicsDevice::IsStarted())
        co_return;
    const int rows = std::clamp(PixelsInAFrame / texture->Width(), 1, texture->Height());
    // The memory of what is larger is work enough for one frame.
    int rowsNow = rows < texture->Height() ? 0 : rows;
    for (bool isThere = false; !isThere; rowsNow = rows) {
        while (pixelsInThisFrame >= PixelsInAFrame)
            co_await NextFrame();
        pixelsInThisFrame += rows * texture->Width();
        isThere = texture->UploadAhead(rowsNow);
    }
}

Task<> UploadAheadAsync(std::vector<std::shared_ptr<Picture>> sheet)
{
    const auto any = std::ranges::find_if(sheet, [](const auto& picture) { return picture != nullptr; });
    return any == sheet.end() ? Task<>() : UploadAheadAsync((*any)->GetTexture());
}

} // namespace Engine
