#pragma once

#include "core/FunctionRef.h"
#include "engine/graphics/Mesh.h"
#include "engine/math/RoundedBox.h"

namespace Engine {

// Builds small rounded rectangles whose four corners are alike. OutlineMesh builds any rounded rectangle, but needs
// about ten times as many triangles. This class draws each kind of corner once into a shared texture, the sheet, and
// its meshes show parts of that texture. The drawback is that every pixel has to be read from the sheet.
class CornerMesh {
public:
    // A function that returns the vertex at a point. The texture coordinates of the vertex are ignored. All its other
    // values must change linearly across the rectangle.
    using Paint = FunctionRef<Vertex(Vector2 point)>;

    CornerMesh(Mesh& mesh, float pixelsPerUnit) : _mesh(mesh), _pixelWidth(1 / pixelsPerUnit) {}

    // Whether this class should build the outline, rather than OutlineMesh. Large rectangles are left to OutlineMesh,
    // because drawing a CornerMesh takes a look-up in the sheet's texture for every pixel. `lineWidth` is 0 when no
    // line will be added.
    static bool Suits(const RoundedBox& outline, float lineWidth, float pixelsPerUnit);

    void AddArea(const RoundedBox& outline, Paint paint) { Add(outline, 0, paint); }
    // The line lies inside the outline.
    void AddLine(const RoundedBox& outline, float width, Color color);

private:
    void Add(const RoundedBox& outline, float lineWidth, Paint paint);

    Mesh& _mesh;
    float _pixelWidth; // the width of a screen pixel, in units
};

} // namespace Engine
