#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/graphics/world/Camera.h"
#include "engine/puppet/Puppet.h"
#include "framework/AutoCancellationTokenSource.h"

namespace Orvel::Addons::Live2D {

// Draws a model into a texture of its own, which an image on the canvas shows. So a character is lit, faded, moved and
// tinted like one flat picture.
class Live2DCharacterCrossFader : public Component {
public:
    enum class FadeDirection { In, Out };

    static constexpr std::string_view LayerName = "Live2DCharacter";
    static constexpr int Live2DMaxCharacterCount = 32;
    // How many have been made since the start.
    static inline int Live2DCharacterCount = 0;

    // Takes over the image, and makes the camera below `parent`. Both go when the model goes.
    void CreateRenderTexture(Ref<TextureImage> charaDisplay, Ref<Node> parent);
    Ref<TextureImage> CharaDisplay() const { return _charaDisplay; }
    Ref<Camera> Live2DCharaCamera() const { return _camera; }

    float Opacity() const { return _charaDisplay->Alpha(); }
    void SetOpacity(float opacity);
    // `fadeTime` is that of the whole way. A fade that another takes over from ends as done.
    Task<> FadeInAsync(float fadeTime) { return FadeAsync(FadeDirection::In, fadeTime); }
    Task<> FadeOutAsync(float fadeTime) { return FadeAsync(FadeDirection::Out, fadeTime); }
    Task<> FadeAsync(FadeDirection direction, float fadeTime);

    // "暗所" darkens towards the colour, "セピア" needs none, and any other name tints.
    void ApplyFilter(std::string_view filterName, std::string_view hexColor, float duration, float maskRange,
                     float borderBlur);

protected:
    void OnActive() override { SetDrawn(true); }
    void OnInactive() override { SetDrawn(false); }
    void UpdateLate() override;
    void OnDestroy() override;

private:
    void SetDrawn(bool isDrawn);
    void Tint(std::string_view hex, float duration);
    void Darken(std::string_view hex, float duration);
    // Switches to one mode of the shader and raises its weight.
    void RampUp(std::string_view keyword, const char* weight, float duration);

    Wired<Puppet> _model{this, "_model"};
    Ref<TextureImage> _charaDisplay;
    Ref<Camera> _camera;
    // Its own, for it holds the colours of this character's light.
    std::shared_ptr<Material> _material;
    AutoCancellationTokenSource _fadeCancellationTokenSource;
};

} // namespace Orvel::Addons::Live2D
