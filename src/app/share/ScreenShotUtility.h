#pragma once

#include "engine/graphics/Texture.h"
#include "engine/tasks/Task.h"

#include <filesystem>

class ScreenShotUtility {
public:
    // Writes the screen to "screenshot.png" in the persistent folder, without the sparkle of taps and with at most
    // 2048 pixels a side, and gives the path once the file is complete.
    static Task<std::filesystem::path> CaptureAsync();

    // The screen as it stands at the call.
    static Task<std::shared_ptr<Texture>> CaptureAsTextureAsync();
};
