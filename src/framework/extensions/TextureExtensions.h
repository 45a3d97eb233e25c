#pragma once

#include "engine/graphics/Picture.h"
#include "engine/graphics/Texture.h"

namespace Orvel::Extensions::TextureExtensions {

// Makes a picture of this part of the texture, or of the whole texture when `rect` is empty. Returns null when there is
// no texture.
std::shared_ptr<Picture> ToSprite(std::shared_ptr<Texture> texture, std::optional<Box> rect = {}, Margins border = {},
                                  Vector2 pivot = {0.5f, 0.5f});

// Scales both sides of the texture by `rate`, with bilinear filtering. Each side keeps at least one pixel.
void Resize(Texture& texture, float rate);

} // namespace Orvel::Extensions::TextureExtensions
