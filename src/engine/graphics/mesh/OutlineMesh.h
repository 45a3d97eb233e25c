#pragma once

#include "core/FunctionRef.h"
#include "engine/graphics/Mesh.h"
#include "engine/math/RoundedBox.h"

namespace Engine {

// Builds rounded rectangles from rings of vertices. To look smooth, edges fade out over one pixel. This needs no
// special shader, so many such meshes can be drawn in one batch.
class OutlineMesh {
public:
    // A function that returns the vertex at a point. Within each quarter of the rectangle, the vertex's colour and
    // other values must change linearly, because only a few vertices are computed, and the graphics device interpolates
    // between them.
    using Paint = FunctionRef<Vertex(Vector2 point)>;

    OutlineMesh(Mesh& mesh, float pixelsPerUnit) : _mesh(mesh), _pixel(1 / pixelsPerUnit) {}

    void AddArea(const RoundedBox& outline, Paint paint);
    // The line lies inside the outline.
    void AddLine(const RoundedBox& outline, float width, Color color);
    // Adds the area as it looks after a Gaussian blur. `blur` is the standard deviation.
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
