#pragma once

#include "core/Bytes.h"
#include "engine/graphics/Bitmap.h"

#include <optional>

namespace Engine {

// Null when the bytes are not a complete JPEG file, or the picture is too large (see IsDecodableSize). May be called on
// any thread.
std::optional<Bitmap> DecodeJpeg(ByteView bytes);

} // namespace Engine
