#pragma once

#include <memory>

namespace Engine {

class Material;
class RenderTexture;

// Returns a small, blurred copy of what has been drawn into the target. The material's keyword _QUALITY_HIGH,
// _QUALITY_MID or _QUALITY_LOW decides how fine the copy is. Without a keyword, the quality is low. The blur is about
// equally wide in all three.
std::shared_ptr<RenderTexture> BlurBackdrop(RenderTexture& target, const Material& material);

} // namespace Engine
