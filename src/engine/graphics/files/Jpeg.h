#pragma once

#include "core/Bytes.h"
#include "engine/graphics/Bitmap.h"

#include <optional>

namespace Engine {

// Usable from any thread. Gives nothing for bytes that are no JPEG, or only the beginning of one.
std::optional<Bitmap> DecodeJpeg(ByteView bytes);

} // namespace Engine
