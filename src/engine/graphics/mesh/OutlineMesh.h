#pragma once

#include "core/FunctionRef.h"
#include "engine/graphics/Mesh.h"
#include "engine/math/RoundedBox.h"

namespace Engine {

// Builds rounded rectangles out of rings of vertices. An edge is smooth because it fades out over one pixel, which
// needs no shader of its own: such meshes are drawn in one batch, at the cost of flat colour.
class OutlineMesh {
public:
    // The vertex at a point. It may vary linearly within each quarter of the rectangle.
    using Paint = FunctionRef<Vertex(Vector2 point)>;

    OutlineMesh(Mesh& mesh, float pixelsPerUnit) : _mesh(mesh), _pixel(1 / pixelsPerUnit) {}

    void AddArea(const RoundedBox& outline, Paint paint);
    // Inside the outline.
    void AddLine(const RoundedBox& outline, float width, Color color);
    // The area as a Gaussian blur with that standard deviation would leave it.
    void AddBlurredArea(const RoundedBox& outline, float blur, Color color);

private:
    using Ring = std::uint32_t;

    void ChooseSegments(const RoundedBox& outline, float tolerance);
    std::uint32_t PointsPerQuarter() const { return _segments + 2; }
    Ring AddRing(const RoundedBox& outline, Paint paint, float opacity);
    void Bridge(Ring inner, Ring outer);
    void Close(Ring ring, const Vertex& center);

    Mesh& _mesh;
    float _pixel;
    std::uint32_t _segments = 0;
};

} // namespace Engine
