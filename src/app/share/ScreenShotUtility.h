#pragma once

#include "engine/graphics/Renderer.h"
#include "engine/graphics/Texture.h"

#include <filesystem>
#include <functional>

class ScreenShotUtility {
public:
    // Writes a picture of the screen to "screenshot.png" in the persistent folder, and returns the path once the file
    // is complete. The effects of taps are left out, and no side has more than 2048 pixels. `draw` may change the
    // screen for the picture: if it changes everything back before it returns, the player does not see it.
    static Task<std::filesystem::path> CaptureAsync(std::function<Bitmap()> draw = Renderer::Snapshot);

    // Returns a picture of the screen as it is at the time of the call.
    static Task<std::shared_ptr<Texture>> CaptureAsTextureAsync();
};
