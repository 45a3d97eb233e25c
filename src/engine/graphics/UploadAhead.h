#pragma once

#include "engine/tasks/Task.h"

#include <memory>
#include <vector>

namespace Engine {

class Picture;
class Texture;

// What is larger is decoded on a worker.
constexpr int MostPixelsDecodedInAFrame = 256 * 256;

// Ends when the graphics device has the texture. What a screen loads goes there a little in each frame: together it
// would halt the frame that first shows the screen. A run that draws nothing does not wait.
Task<> UploadAheadAsync(std::shared_ptr<Texture> texture);
// The same for pictures that share one texture. Some may be null.
Task<> UploadAheadAsync(std::vector<std::shared_ptr<Picture>> sheet);

} // namespace Engine
