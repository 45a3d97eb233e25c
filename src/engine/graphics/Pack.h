#pragma once

#include "engine/math/Box.h"

#include <memory>
#include <optional>
#include <span>
#include <vector>

namespace Engine {

class Texture;

struct PackedTextures {
    std::shared_ptr<Texture> texture;
    // Where each of the given textures lies in `texture`, in texture coordinates. The box of a null texture has no
    // size.
    std::vector<Box> places;
};

// Arranges rectangles of these sizes in a square whose sides are `side` long. The rectangles stand in rows from the
// bottom up, the tallest ones first. Returns nothing when they do not fit.
std::optional<std::vector<Box>> Shelve(std::span<const Vector2> sizes, float side);

// Copies textures side by side into a new one, whose sides are at most `longestSide` pixels long. If they do not fit,
// all of them are shrunk by the same factor.
PackedTextures Pack(std::span<const std::shared_ptr<Texture>> textures, int longestSide = 2048);

} // namespace Engine
