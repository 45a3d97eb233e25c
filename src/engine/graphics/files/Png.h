#pragma once

#include "core/Bytes.h"
#include "engine/graphics/Bitmap.h"
#include "engine/graphics/files/PixelSize.h"

#include <filesystem>
#include <optional>

// May be called on any thread. The functions that read return nothing when the bytes are not a PNG file.
namespace Engine {

std::optional<PixelSize> MeasurePng(ByteView bytes);
std::optional<Bitmap> DecodePng(ByteView bytes);

Bytes EncodePng(const Bitmap& bitmap);
// Makes missing folders and replaces an existing file.
void WritePng(const std::filesystem::path& file, const Bitmap& bitmap);

} // namespace Engine
