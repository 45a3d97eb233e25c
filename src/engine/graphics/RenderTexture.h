#pragma once

#include "engine/graphics/Texture.h"
#include "engine/math/Color.h"

#include <memory>

namespace Engine {

class Material;

// A texture that cameras and Blit draw into; transparent at first. It needs no depth: what is drawn is sorted.
class RenderTexture : public Texture {
public:
    RenderTexture(int width, int height);

    // One from a pool, with whatever was last drawn into it. It goes back when its last holder lets go.
    static std::shared_ptr<RenderTexture> Temporary(int width, int height);
    // Frees the temporary ones that nobody holds.
    static void TrimPool();

    bool IsTarget() const override { return true; }
    void Clear(Color color = Color::Clear);
    // Replaces what it holds by the same, drawn through the material: a full-screen pass.
    void Apply(const std::shared_ptr<Material>& material);
};

// Clears `target` to transparent and draws `source` over the whole of it, through `material` when one is given.
void Blit(const std::shared_ptr<Texture>& source, RenderTexture& target,
          const std::shared_ptr<Material>& material = nullptr);

} // namespace Engine
