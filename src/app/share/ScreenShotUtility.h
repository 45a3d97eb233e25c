#pragma once

#include "engine/graphics/Renderer.h"
#include "engine/graphics/Texture.h"

#include <filesystem>
#include <functional>

class ScreenShotUtility {
public:
    // Saves a screenshot as "screenshot.png" in the persistent folder, and returns its path. The longer side has at
    // most 2048 pixels. The effects of taps are left out.
    //
    // `draw` renders the picture. It can hide parts of the screen that must not be in the picture. If it shows them
    // again before it returns, the player does not notice.
    static Task<std::filesystem::path> CaptureAsync(std::function<Bitmap()> draw = Renderer::Snapshot);

    static Task<std::shared_ptr<Texture>> CaptureAsTextureAsync();
};
