#pragma once

#include "engine/graphics/Picture.h"
#include "engine/graphics/Texture.h"

namespace Orvel::Extensions::TextureExtensions {

// By default the whole texture, without a border, hung by its middle. Null for no texture.
std::shared_ptr<Picture> ToSprite(std::shared_ptr<Texture> texture, std::optional<Box> rect = {}, Margins border = {},
                                  Vector2 pivot = {0.5f, 0.5f});

// Resamples the texture in place, bilinearly, to its sides times the rate; each keeps at least one pixel.
void Resize(Texture& texture, float rate);

} // namespace Orvel::Extensions::TextureExtensions
