#include "app/share/ScreenShotUtility.h"

#include "core/Places.h"
#include "engine/graphics/files/Png.h"
#include "engine/tasks/Workers.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/screen/ScreenTapEffectController.h"
#include "ui/screen/ScreenUtility.h"

namespace {

constexpr float LongestSide = 2048;

Task<Bitmap> TakePictureAsync(std::function<Bitmap()> draw)
{
    const OnExit restore([] {
        ScreenUtility::SetOutGameResolution();
        ScreenTapEffectController::Disabled = false;
    });
    ScreenTapEffectController::Disabled = true;
    // Other people will see the screenshot. So it is taken in the full resolution of the screen, but with at most
    // `LongestSide` pixels on the longer side, even if the player has chosen a lower resolution for the game.
    ScreenUtility::SetResolution(1);
    ScreenUtility::SetResolutionToFixedSize(LongestSide);
    co_await NextFrame();
    co_await EndOfFrame();
    co_return draw();
}

} // namespace

Task<std::filesystem::path> ScreenShotUtility::CaptureAsync(std::function<Bitmap()> draw)
{
    const std::filesystem::path path = Places::Persistent() / "screenshot.png";
    std::filesystem::remove(path);
    co_await OnWorker([path, picture = co_await TakePictureAsync(std::move(draw))] { WritePng(path, picture); });
    co_return path;
}

Task<std::shared_ptr<Texture>> ScreenShotUtility::CaptureAsTextureAsync()
{
    return DoneTask(TextureExtensions::ToTexture2D(*Renderer::DrawScreen()));
}
