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

// Decodes the content of a file; any thread may call this. The asset is missing when the content is not a picture but
// is asked for as one. It is always missing for AssetKind::Template: a template also needs the pictures that it names,
// and is loaded by Archive.
Asset DecodeAsset(Bytes content, AssetKind kind);

} // namespace Engine
