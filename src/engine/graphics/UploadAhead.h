#pragma once

#include "engine/tasks/Task.h"

#include <memory>
#include <vector>

namespace Engine {

class Picture;
class Texture;

// Textures with more pixels than this are decoded on a worker thread.
constexpr int MostPixelsDecodedInAFrame = 256 * 256;

// Uploads a texture to the graphics device over several frames, and ends when all of it is there. Without this, the
// first frame of a new screen would upload all its textures at once, and take too long. Ends at once when the program
// draws nothing, as in most tests.
Task<> UploadAheadAsync(std::shared_ptr<Texture> texture);
// Uploads the texture that all these pictures share. Some of the pictures may be null.
Task<> UploadAheadAsync(std::vector<std::shared_ptr<Picture>> sheet);

} // namespace Engine
