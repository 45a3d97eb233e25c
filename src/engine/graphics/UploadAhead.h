#pragma once

#include "engine/tasks/Task.h"

#include <memory>
#include <vector>

namespace Engine {

class Picture;
class Texture;

// Textures with more pixels are decoded on a worker thread.
constexpr int MostPixelsDecodedInAFrame = 256 * 256;

// Uploads a texture to the graphics device, a part of it in each frame, and ends when all of it is there. Otherwise the
// first frame of a new screen would upload all its textures at once, and take too long. Ends at once when the program
// draws nothing, as most tests do.
Task<> UploadAheadAsync(std::shared_ptr<Texture> texture);
// The same for pictures that share one texture. Some may be null.
Task<> UploadAheadAsync(std::vector<std::shared_ptr<Picture>> sheet);

} // namespace Engine
