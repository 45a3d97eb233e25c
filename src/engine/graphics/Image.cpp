#include "engine/graphics/Image.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"
#include "engine/scene/Node.h"

namespace Engine {

REGISTER_COMPONENT(Image, Graphic);

void Image::SetPicture(std::shared_ptr<Picture> picture)
{
    Change(_isBlank, !picture);
    if (Change(_picture, std::move(picture)))
        OnPictureChanged();
}

void Image::SetFillAmount(float amount)
{
    // A gauge that shows 0 of 0 passes NaN, and is then empty.
    Change(_fillAmount, std::isnan(amount) ? 0 : Clamp01(amount));
}

void Image::NativeSize()
{
    if (GetPicture())
        GetRect()->SetSize(GetPicture()->Size());
}

float Image::PreferredWidth() const
{
    return GetPicture() ? GetPicture()->Size().x : 0;
}

float Image::PreferredHeight(float width) const
{
    if (!GetPicture())
        return 0;
    const Vector2 size = GetPicture()->Size();
    return _aspect == Aspect::Stretch ? size.y : width * size.y / size.x;
}

std::optional<RoundedBox> Image::Outline() const
{
    if (GetPicture() || _fillAmount < 1)
        return std::nullopt;
    return RoundedBox(Bounds(), _radii);
}

void Image::OnSettingChanged(Field& field)
{
    Graphic::OnSettingChanged(field);
    if (&field == &_picture)
        _isBlank = !GetPicture();
    if (&field == &_picture || &field == &_aspect)
        OnPictureChanged();
}

void Image::OnBuildMesh(Mesh& mesh)
{
    const Box bounds = Bounds();
    const Picture* picture = GetPicture().get();
    // Some materials show something without a picture, such as the placeholder for a picture that is still loading.
    if (bounds.IsEmpty() || (!picture && _isBlank && !GetMaterial()))
        return;

    PicturePlacement placement{bounds};
    if (picture)
        mesh.Use(picture->GetTexture());
    if (picture && picture->Border() != Margins{}) {
        AddSlicedPicture(mesh, *picture, bounds, GetColor());
    } else {
        if (picture)
            placement = PicturePlacement{bounds, picture->Uv()}.Fitted(picture->Size(), _aspect);
        AddPicture(mesh, placement, GetColor(), _radii, *_radii == CornerRadii{} ? 1 : PixelsPerUnit());
    }
    KeepFilledPart(mesh, placement.area, _fillOrigin, _fillAmount);
    MapUv1To(mesh, bounds);
}

void Image::OnPictureChanged()
{
    if (GetNode())
        GetRect()->InvalidateLayout();
}

} // namespace Engine
