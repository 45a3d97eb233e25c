#pragma once

#include "core/Bytes.h"
#include "engine/graphics/Bitmap.h"
#include "engine/graphics/files/PixelSize.h"

#include <filesystem>
#include <optional>

// All these functions may be called on any thread. Those that read a PNG file return nothing when the bytes are
// something else.
namespace Engine {

std::optional<PixelSize> MeasurePng(ByteView bytes);
std::optional<Bitmap> DecodePng(ByteView bytes);

Bytes EncodePng(const Bitmap& bitmap);
// Makes missing folders and replaces an existing file.
void WritePng(const std::filesystem::path& file, const Bitmap& bitmap);

} // namespace Engine
