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
    // Texture coordinates, in the order in which the textures were given. Without size for a null one.
    std::vector<Box> places;
};

// Places for things of these sizes in a square, on shelves from the bottom, tallest first. Nothing when they run over.
std::optional<std::vector<Box>> Shelve(std::span<const Vector2> sizes, float side);

// Puts textures edge to edge into one whose sides are at most `longestSide`. When they do not fit, all shrink alike.
PackedTextures Pack(std::span<const std::shared_ptr<Texture>> textures, int longestSide = 2048);

} // namespace Engine
