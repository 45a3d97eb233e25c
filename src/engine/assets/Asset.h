#pragma once

#include "core/Bytes.h"
#include "engine/layout/Template.h"

#include <memory>
#include <string>
#include <variant>

namespace Engine {

class Picture;
class Texture;

// What a file can be asked for as.
enum class AssetKind { Texture, Picture, Text, Bytes, Template };

// A file as one of those; std::monostate when there is none.
using Asset =
    std::variant<std::monostate, std::shared_ptr<Texture>, std::shared_ptr<Picture>, std::string, Bytes, Template<>>;

inline bool IsMissing(const Asset& asset)
{
    return std::holds_alternative<std::monostate>(asset);
}

bool IsOfKind(const Asset& asset, AssetKind kind);

// Makes the content of a file into a texture, a picture, a text or bytes, on any thread. It gives nothing for bytes
// that are no picture, and for a template, which cannot stand without the things that it names.
Asset DecodeAsset(Bytes content, AssetKind kind);

} // namespace Engine
