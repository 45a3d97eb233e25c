#include "engine/graphics/world/Sprite.h"

#include "engine/graphics/mesh/PictureMesh.h"

namespace Engine {

REGISTER_COMPONENT(Sprite, Graphic);

Vector2 Sprite::Size() const
{
    return _size->value_or(GetPicture() ? GetPicture()->Size() / PicturePixelsPerUnit : Vector2{});
}

void Sprite::OnBuildMesh(Mesh& mesh)
{
    if (!GetPicture())
        return;
    const Vector2 pixels = Size() * PicturePixelsPerUnit;
    const Box area = Box::FromSize(-pixels * GetPicture()->Pivot(), pixels);
    mesh.Use(GetPicture()->GetTexture());
    AddSlicedPicture(mesh, *GetPicture(), area, GetColor());
    MapUv1To(mesh, area);

    const Vector3 scale = Vector2{_flipsX ? -1.0f : 1.0f, _flipsY ? -1.0f : 1.0f} / PicturePixelsPerUnit;
    for (Vertex& vertex : mesh.vertices)
        vertex.position = vertex.position * scale;
}

} // namespace Engine
