#pragma once

#include "engine/graphics/Image.h"

// Shows a colour texture only inside the shape of its picture, whose edges may be soft. The colour texture is stretched
// over the whole rectangle.
class UISoftMaskImage : public Image {
public:
    static constexpr const char* ShaderName = "Hidden/UI/SoftMask";
    static constexpr const char* ShaderMaskPropertyName = "_ColorTex";

    // With null, the last texture stays.
    void SetColorTexture(std::shared_ptr<Texture> texture);

protected:
    void OnWake() final { InstallMaterial(); }
    void Update() override { InstallMaterial(); }

private:
    void InstallMaterial();

    Setting<std::shared_ptr<Texture>> _color{this, "_color"};
    std::shared_ptr<Material> _material = std::make_shared<Material>(ShaderName);
};
