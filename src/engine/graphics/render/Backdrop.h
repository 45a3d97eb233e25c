#pragma once

#include <memory>

namespace Engine {

class Material;
class RenderTexture;

// A small, blurred copy of what the target holds. The material's keyword _QUALITY_HIGH, _QUALITY_MID or _QUALITY_LOW
// (also with none) tells how fine it is; the blur is about as wide with each.
std::shared_ptr<RenderTexture> BlurBackdrop(RenderTexture& target, const Material& material);

} // namespace Engine
