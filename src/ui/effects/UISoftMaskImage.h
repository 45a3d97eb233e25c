#pragma once

#include "engine/graphics/Image.h"

// Fills the shape of its picture with a colour texture. The edges of the shape may be soft. The colour texture is
// stretched over the whole rectangle.
class UISoftMaskImage : public Image {
public:
    static constexpr const char* ShaderName = "Hidden/UI/SoftMask";
    static constexpr const char* ShaderMaskPropertyName = "_ColorTex";

    // If `texture` is null, the old texture stays.
    void SetColorTexture(std::shared_ptr<Texture> texture);

protected:
    void OnWake() final { InstallMaterial(); }
    void Update() override { InstallMaterial(); }

private:
    void InstallMaterial();

    Setting<std::shared_ptr<Texture>> _color{this, "_color"};
    std::shared_ptr<Material> _material = std::make_shared<Material>(ShaderName);
};
