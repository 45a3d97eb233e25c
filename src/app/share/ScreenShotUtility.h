#pragma once

#include "engine/graphics/Renderer.h"
#include "engine/graphics/Texture.h"

#include <filesystem>
#include <functional>

class ScreenShotUtility {
public:
    // Writes the screen to "screenshot.png" in the persistent folder, without the effect of taps and with at most
    // 2048 pixels a side, and gives the path once the file is complete. `draw` may change the screen for the picture:
    // nobody sees that who changes it back before returning.
    static Task<std::filesystem::path> CaptureAsync(std::function<Bitmap()> draw = Renderer::Snapshot);

    // The screen as it stands at the call.
    static Task<std::shared_ptr<Texture>> CaptureAsTextureAsync();
};
