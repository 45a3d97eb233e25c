#include "ui/effects/UISoftMaskImage.h"

REGISTER_COMPONENT(UISoftMaskImage, Image);

void UISoftMaskImage::SetColorTexture(std::shared_ptr<Texture> texture)
{
    _color = std::move(texture);
    InstallMaterial();
}

void UISoftMaskImage::InstallMaterial()
{
    SetMaterial(_material);
    if (*_color)
        _material->SetTexture(ShaderMaskPropertyName, _color);
}
