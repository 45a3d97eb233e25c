#pragma once

#include "core/FunctionRef.h"
#include "engine/graphics/Mesh.h"
#include "engine/math/RoundedBox.h"

namespace Engine {

// Builds small rounded rectangles, all corners alike, as OutlineMesh builds any. A corner is drawn once for all onto a
// shared sheet, finer than the screen. That saves nine triangles in ten, but every pixel then costs a look at the
// sheet.
class CornerMesh {
public:
    // The vertex at a point; its texture coordinates are replaced. It may vary linearly.
    using Paint = FunctionRef<Vertex(Vector2 point)>;

    CornerMesh(Mesh& mesh, float pixelsPerUnit) : _mesh(mesh), _pixel(1 / pixelsPerUnit) {}

    // Whether it can build that with a line of that width, or with none, and it is so small that it is worth it.
    static bool Suits(const RoundedBox& outline, float lineWidth, float pixelsPerUnit);

    void AddArea(const RoundedBox& outline, Paint paint) { Add(outline, 0, paint); }
    // Inside the outline.
    void AddLine(const RoundedBox& outline, float width, Color color);

private:
    void Add(const RoundedBox& outline, float lineWidth, Paint paint);

    Mesh& _mesh;
    float _pixel;
};

} // namespace Engine
