#pragma once

#include "core/Bytes.h"
#include "engine/graphics/Texture.h"

#include <memory>

// PNG or JPEG, whichever the bytes are; null when they are neither.
namespace Engine {

// Usable from any thread.
std::shared_ptr<Texture> DecodeTexture(ByteView bytes, TextureOptions options = {.mipmaps = true});

} // namespace Engine
