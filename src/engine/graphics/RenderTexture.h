#pragma once

#include "engine/graphics/Texture.h"
#include "engine/math/Color.h"

#include <memory>

namespace Engine {

class Material;

// A texture into which cameras and Blit() draw. It is transparent at first. It has no depth buffer, because everything
// is sorted before it is drawn.
class RenderTexture : public Texture {
public:
    RenderTexture(int width, int height);

    // Returns a texture of this size from a pool. The texture still contains what was last drawn into it. When all
    // users have dropped their std::shared_ptr, the pool can hand the texture out again.
    static std::shared_ptr<RenderTexture> Temporary(int width, int height);
    // Frees the textures of the pool that are not in use.
    static void TrimPool();

    bool IsTarget() const override { return true; }
    void Clear(Color color = Color::Clear);
    // Draws the texture's own content through the material, and replaces the content by the result. Used for effects on
    // a whole picture.
    void Apply(const std::shared_ptr<Material>& material);
};

// Clears `target` to transparent and draws `source` over the whole of it, through `material` when one is given.
void Blit(const std::shared_ptr<Texture>& source, RenderTexture& target,
          const std::shared_ptr<Material>& material = nullptr);

} // namespace Engine
