#pragma once

#include "core/Bytes.h"
#include "engine/graphics/Texture.h"

#include <memory>

namespace Engine {

// Reads a PNG or JPEG file. Null when the bytes are neither. May be called on any thread.
std::shared_ptr<Texture> DecodeTexture(ByteView bytes, TextureOptions options = {.mipmaps = true});

} // namespace Engine
