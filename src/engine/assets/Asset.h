#pragma once

#include "core/Bytes.h"
#include "engine/layout/Template.h"

#include <memory>
#include <string>
#include <variant>

namespace Engine {

class Picture;
class Texture;

enum class AssetKind { Texture, Picture, Text, Bytes, Template };

// The content of a loaded file, as one of the asset kinds. It is std::monostate when the file does not exist or cannot
// be decoded.
using Asset =
    std::variant<std::monostate, std::shared_ptr<Texture>, std::shared_ptr<Picture>, std::string, Bytes, Template<>>;

inline bool IsMissing(const Asset& asset)
{
    return std::holds_alternative<std::monostate>(asset);
}

bool IsOfKind(const Asset& asset, AssetKind kind);

// Decodes the content of a file. Any thread may call this. Returns std::monostate when a texture or picture is wanted,
// but the content is not an image file. Templates cannot be loaded in this way, because they also need the pictures
// that they name. Load them from an Archive.
Asset DecodeAsset(Bytes content, AssetKind kind);

} // namespace Engine
