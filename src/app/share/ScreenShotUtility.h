#pragma once

#include "engine/graphics/Renderer.h"
#include "engine/graphics/Texture.h"

#include <filesystem>
#include <functional>

class ScreenShotUtility {
public:
    // Saves a screenshot as "screenshot.png" in the persistent folder. Returns the path when the file is complete. The
    // effects of taps are not visible on it, and its longer side has at most 2048 pixels. `draw` draws the picture. It
    // may change the screen for this purpose. If it undoes the changes before it returns, the player does not see them.
    static Task<std::filesystem::path> CaptureAsync(std::function<Bitmap()> draw = Renderer::Snapshot);

    // Returns a screenshot of the current frame.
    static Task<std::shared_ptr<Texture>> CaptureAsTextureAsync();
};
