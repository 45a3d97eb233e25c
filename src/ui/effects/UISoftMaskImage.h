#pragma once

#include "engine/graphics/Image.h"

// Shows a colour texture, stretched over the rectangle, through the shape of its picture, soft edges and all.
class UISoftMaskImage : public Image {
public:
    static constexpr const char* ShaderName = "Hidden/UI/SoftMask";
    static constexpr const char* ShaderMaskPropertyName = "_ColorTex";

    // Null leaves the last one showing.
    void SetColorTexture(std::shared_ptr<Texture> texture);

protected:
    void OnWake() final { InstallMaterial(); }
    void Update() override { InstallMaterial(); }

private:
    void InstallMaterial();

    Setting<std::shared_ptr<Texture>> _color{this, "_color"};
    std::shared_ptr<Material> _material = std::make_shared<Material>(ShaderName);
};
