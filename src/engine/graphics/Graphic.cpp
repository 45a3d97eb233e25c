#include "engine/graphics/Graphic.h"

#include "engine/canvas/Rect.h"
#include "engine/graphics/MeshModifier.h"
#include "engine/scene/Node.h"

#include <cmath>

namespace Engine {
namespace {

constexpr float ScaleTolerance = 0.1f;

Box ExtentOf(const Mesh& mesh)
{
    if (mesh.vertices.empty())
        return {};
    Vector2 min = mesh.vertices.front().position.XY();
    Vector2 max = min;
    for (const Vertex& vertex : mesh.vertices) {
        min = Min(min, vertex.position.XY());
        max = Max(max, vertex.position.XY());
    }
    return Box::FromCorners(min, max);
}

} // namespace

REGISTER_COMPONENT(Graphic);

const Mesh& Graphic::GetMesh()
{
    const Box bounds = Bounds();
    if (_isMeshValid && bounds == _boundsOfMesh)
        return _mesh;

    // Set before the mesh is built, so that a mesh that cannot be built is not tried again in every frame.
    _isMeshValid = true;
    _boundsOfMesh = bounds;
    _mesh.Clear();
    OnBuildMesh(_mesh);
    for (Component* component : GetNode()->ComponentList()) {
        if (auto* modifier = dynamic_cast<MeshModifier*>(component); modifier && modifier->IsEnabled())
            modifier->OnBuildMesh(_mesh);
    }
    _meshExtent = ExtentOf(_mesh);
    return _mesh;
}

void Graphic::SetPixelsPerUnit(float pixels)
{
    if (!(pixels > 0) || (_usesPixelsPerUnit && std::abs(pixels / _pixelsPerUnit - 1) <= ScaleTolerance))
        return;
    _pixelsPerUnit = pixels;
    if (_usesPixelsPerUnit)
        InvalidateMesh();
}

Box Graphic::Bounds() const
{
    return GetRect()->Bounds();
}

float Graphic::PixelsPerUnit()
{
    _usesPixelsPerUnit = true;
    return _pixelsPerUnit;
}

} // namespace Engine
