#include "ui/effects/Autograph.h"

#include "engine/graphics/Graphic.h"

REGISTER_COMPONENT(Autograph);

const EnumTable& DescribeEnum(Autograph::OutlineType)
{
    using enum Autograph::OutlineType;
    static const EnumTable table{{Inner, "Inner"}, {Outer, "Outer"}};
    return table;
}

void Autograph::OnStart()
{
    const Ref<Graphic> renderer = GetNode()->Get<Graphic>();
    if (!renderer || !*_mainTex)
        throw std::logic_error(fmt::format("The autograph {} needs a graphic and a signature", GetNode()->Path()));

    _dissolveMat = std::make_shared<Material>("QZV/Autograph");
    _dissolveMat->SetTexture("_DissolveTex", _dissolveTex);
    _outlineMat = std::make_shared<Material>("QZV/SpriteOutline");
    _outlineMat->SetColor("_OutlineColor", _outlineColor);
    _outlineMat->SetFloat("_OutlineType", float(std::to_underlying(*_outlineType)));
    _finalTex = std::make_shared<RenderTexture>((*_mainTex)->Width(), (*_mainTex)->Height());

    const auto showing = std::make_shared<Material>("QZV/PremultipliedTransparent");
    showing->SetMainTexture(_finalTex);
    renderer->SetMaterial(showing);
}

void Autograph::UpdateLate()
{
    const std::pair wanted{*_threshold, *_outlineWidth};
    if (!_finalTex || wanted == std::exchange(_drawn, wanted))
        return;

    _dissolveMat->SetFloat("_Threshold", _threshold);
    _outlineMat->SetFloat("_OutlineWidth", _outlineWidth);
    const auto dissolved = RenderTexture::Temporary(_finalTex->Width(), _finalTex->Height());
    Blit(_mainTex, *dissolved, _dissolveMat);
    Blit(dissolved, *_finalTex, _outlineMat);
}
