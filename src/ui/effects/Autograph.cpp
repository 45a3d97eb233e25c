#include "ui/effects/Autograph.h"

#include "engine/graphics/Graphic.h"
#include "engine/motion/Sequence.h"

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

void Autograph::Write()
{
    constexpr float OutlinePixels = 5;
    _writing.Stop();
    SetThreshold(0);
    SetOutlineWidth(0);
    _writing = Sequence()
                   .Append(Animated::From(0.0f, [this](float share) { SetThreshold(share); }), 1, 1.2f)
                   .Append(Animated::From(0.0f, [this](float width) { SetOutlineWidth(width); }), OutlinePixels, 0.3f)
                   .Play(this);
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
