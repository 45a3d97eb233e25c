#pragma once

#include "engine/graphics/Mesh.h"
#include "engine/math/Matrix.h"
#include "engine/math/RoundedBox.h"

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

namespace Engine {

// All that goes into one target, gathered into as few batches as the order of drawing allows. It leaves out what
// cannot be seen, and needs no graphics device: Submit does the drawing.
class DrawList {
public:
    struct ProjectedVertex {
        Vector4 position;
        Color premultipliedColor;
        Vector2 uv;
        Vector2 uv1;
        Vector3 extra;
    };

    // A rounded rectangle that shaders cut to, with a smooth edge.
    struct RoundClip {
        // As frame/Fragment.glsl reads it.
        std::array<Vector4, 4> values;
        // In pixels. What stays within it is not cut, and can do without the costlier shader.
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

    // For what is added from now on.
    void SetView(const Matrix& worldToClip) { _worldToClip = worldToClip; }
    float PixelsPerUnit(const Matrix& localToWorld) const;
    // The pixels that a box covers; the whole target when a corner lies behind the viewer.
    Box PixelBounds(Box box, const Matrix& localToWorld) const;
    // What the masks in force leave of the target, at most.
    Box VisiblePixels() const { return _masks.back().clip.scissor; }

    // `material` is for the parts of the mesh that have none.
    void Add(const Mesh& mesh, const Matrix& localToWorld, Color tint, const std::shared_ptr<Material>& material);

    // Each of these narrows what is drawn until its PopMask. This one takes the upright box around a turned one.
    void PushMask(Box box, const Matrix& localToWorld);
    // False, with nothing pushed, under perspective and inside too many others: the mesh must serve then.
    bool TryPushMask(const RoundedBox& outline, const Matrix& localToWorld);
    // Lets through where the mesh's texture is at least half opaque.
    void PushMask(const Mesh& mesh, const Matrix& localToWorld);
    void PopMask();

    const std::vector<ProjectedVertex>& Vertices() const { return _vertices; }
    const std::vector<Batch>& Batches() const { return _batches; }

private:
    struct MaskLevel {
        Clip clip;
        // The batches that raised the stencil for it.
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
