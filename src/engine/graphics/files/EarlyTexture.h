#pragma once

#include "engine/graphics/Texture.h"

namespace Engine {

// A texture whose pixels `decode` gives. A picture is mostly loaded some frames before it is drawn, and a large one
// uses them: it is decoded on a thread of its own and then goes to the graphics device, one such picture a frame.
// A run that draws nothing decodes nothing.
std::shared_ptr<Texture> MakeEarlyTexture(int width, int height, std::function<Bitmap()> decode,
                                          TextureOptions options);

} // namespace Engine
