#pragma once

#include "core/Bytes.h"
#include "engine/layout/Template.h"

#include <memory>
#include <string>
#include <variant>

namespace Engine {

class Picture;
class Texture;

// The kinds of asset that a file can be loaded as.
enum class AssetKind { Texture, Picture, Text, Bytes, Template };

// A loaded file, as one of these kinds; std::monostate when it is missing.
using Asset =
    std::variant<std::monostate, std::shared_ptr<Texture>, std::shared_ptr<Picture>, std::string, Bytes, Template<>>;

inline bool IsMissing(const Asset& asset)
{
    return std::holds_alternative<std::monostate>(asset);
}

bool IsOfKind(const Asset& asset, AssetKind kind);

// Decodes the content of a file; any thread may call this. Returns a missing asset when a picture is wanted and the
// content is none. Templates cannot be loaded in this way, because they also need the pictures that they name. Archive
// loads them.
Asset DecodeAsset(Bytes content, AssetKind kind);

} // namespace Engine
