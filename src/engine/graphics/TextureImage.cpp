#include "engine/graphics/TextureImage.h"

#include "engine/canvas/Rect.h"

namespace Engine {

REGISTER_COMPONENT(TextureImage, Graphic);

void TextureImage::NativeSize()
{
    if (GetTexture())
        GetRect()->SetSize(ShownPixels());
}

void TextureImage::OnBuildMesh(Mesh& mesh)
{
    const Box bounds = Bounds();
    if (bounds.IsEmpty() || (!GetTexture() && !GetMaterial()))
        return;
    mesh.Use(GetTexture());
    AddPicture(mesh, PicturePlacement{bounds, _uv}.Fitted(ShownPixels(), _aspect), GetColor(), _radii,
               *_radii == CornerRadii{} ? 1 : PixelsPerUnit());
    MapUv1To(mesh, bounds);
}

Vector2 TextureImage::ShownPixels() const
{
    return GetTexture() ? GetTexture()->Size() * Max(Uv().Size(), -Uv().Size()) : Vector2{};
}

} // namespace Engine
