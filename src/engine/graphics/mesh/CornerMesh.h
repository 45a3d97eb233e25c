#pragma once

#include "core/FunctionRef.h"
#include "engine/graphics/Mesh.h"
#include "engine/math/RoundedBox.h"

namespace Engine {

// Builds small rounded rectangles whose four corners are alike. OutlineMesh builds any rounded rectangle, but needs
// about ten times as many triangles. Here, each kind of corner is drawn once into a shared texture, the sheet, which is
// finer than the screen. In return, every pixel has to be read from the sheet.
class CornerMesh {
public:
    // Returns the vertex at a point. Its texture coordinates are replaced. Its other values must change linearly across
    // the rectangle.
    using Paint = FunctionRef<Vertex(Vector2 point)>;

    CornerMesh(Mesh& mesh, float pixelsPerUnit) : _mesh(mesh), _pixel(1 / pixelsPerUnit) {}

    // Whether this class can build the outline, with a line of this width or, for 0, without one. False also when the
    // rectangle is too large to gain anything.
    static bool Suits(const RoundedBox& outline, float lineWidth, float pixelsPerUnit);

    void AddArea(const RoundedBox& outline, Paint paint) { Add(outline, 0, paint); }
    // The line lies inside the outline.
    void AddLine(const RoundedBox& outline, float width, Color color);

private:
    void Add(const RoundedBox& outline, float lineWidth, Paint paint);

    Mesh& _mesh;
    float _pixel;
};

} // namespace Engine
