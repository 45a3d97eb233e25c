#pragma once

#include <memory>

namespace Engine {

class Material;
class RenderTexture;

// Returns a small, blurred copy of what has been drawn into the target. The material's keyword _QUALITY_HIGH,
// _QUALITY_MID or _QUALITY_LOW decides how fine the copy is; without a keyword, it is as for _QUALITY_LOW. The blur is
// about equally wide for all of them.
std::shared_ptr<RenderTexture> BlurBackdrop(RenderTexture& target, const Material& material);

} // namespace Engine
