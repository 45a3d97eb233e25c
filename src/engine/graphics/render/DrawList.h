#pragma once

#include "engine/graphics/Mesh.h"
#include "engine/math/Matrix.h"
#include "engine/math/RoundedBox.h"

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

namespace Engine {

// Collects everything that is drawn into one target, in few batches. Leaves out what cannot be seen. Does not
// need the graphics device: Submit() draws the finished list.
class DrawList {
public:
    struct ProjectedVertex {
        Vector4 position;
        Color premultipliedColor;
        Vector2 uv;
        Vector2 uv1;
        Vector3 extra;
    };

    // A mask with the shape of a rounded rectangle. The shaders apply it, with a smooth edge.
    struct RoundClip {
        // The arguments of Coverage() in content/shaders/frame/Fragment.glsl, in the same order.
        std::array<Vector4, 4> values;
        // A box that lies completely inside the mask, in pixels. Batches that stay within this box are drawn without
        // the mask, which is cheaper.
        Box untouched;

        bool operator==(const RoundClip&) const = default;
    };

    struct Clip {
        Box scissor;
        std::vector<RoundClip> round;
        int stencilDepth = 0;

        bool operator==(const Clip&) const = default;
    };

    enum class Effect { Paint, RaiseStencil, LowerStencil };

    struct Batch {
        Effect effect = Effect::Paint;
        std::shared_ptr<Texture> texture;
        std::shared_ptr<Material> material;
        Clip clip;
        Box bounds;
        std::vector<std::uint32_t> indices;
    };

    DrawList(Vector2 targetSize, const Matrix& worldToClip);

    // Sets the matrix for everything that is added from now on.
    void SetView(const Matrix& worldToClip) { _worldToClip = worldToClip; }
    float PixelsPerUnit(const Matrix& localToWorld) const;
    // The pixels that a box covers; the whole target when a corner lies behind the viewer.
    Box PixelBounds(Box box, const Matrix& localToWorld) const;
    // The part of the target in which something may be visible. The masks that were added hide everything outside of
    // it.
    Box VisiblePixels() const { return _masks.back().clip.scissor; }

    // `material` is used for all parts of the mesh that have none of their own.
    void Add(const Mesh& mesh, const Matrix& localToWorld, Color tint, const std::shared_ptr<Material>& material);

    // Adds a rectangular mask, which cuts everything that is added until the matching PopMask(). If the rectangle is
    // rotated, the mask is the upright box around it.
    void PushMask(Box box, const Matrix& localToWorld);
    // Adds a mask with the shape of a rounded rectangle. Returns false when this is not possible: if perspective
    // distorts the rectangle, if its area on the screen is 0, or inside too many masks of this kind. The caller then
    // has to build a mesh with this shape, and pass the mesh to PushMask().
    bool TryPushMask(const RoundedBox& outline, const Matrix& localToWorld);
    // Adds a mask with the shape of a mesh. Everything that is added until the matching PopMask() is visible only
    // inside the mesh, where the mesh's texture is at least half opaque. The colours of the vertices do not matter.
    void PushMask(const Mesh& mesh, const Matrix& localToWorld);
    void PopMask();

    const std::vector<ProjectedVertex>& Vertices() const { return _vertices; }
    const std::vector<Batch>& Batches() const { return _batches; }

private:
    struct MaskLevel {
        Clip clip;
        // The batches that draw this mask into the stencil buffer. PopMask() draws them once more, to remove the mask.
        std::size_t firstBatch = 0;
        std::size_t endBatch = 0;
    };

    Vector2 ToPixels(Vector4 projected) const;
    Box Append(const Mesh& mesh, const Matrix& localToWorld, Color tint, Effect effect,
               const std::shared_ptr<Material>& material);
    Batch& BatchFor(Batch wanted);

    Box _target;
    Matrix _worldToClip;
    std::vector<MaskLevel> _masks;
    std::vector<ProjectedVertex> _vertices;
    std::vector<Batch> _batches;
};

} // namespace Engine
