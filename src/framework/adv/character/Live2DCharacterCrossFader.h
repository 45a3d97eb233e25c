#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/graphics/world/Camera.h"
#include "engine/puppet/Puppet.h"
#include "framework/AutoCancellationTokenSource.h"

namespace Orvel::Addons::Live2D {

// Draws the model into a texture, which an image on the canvas shows. So the whole character can be lit, faded, moved
// and tinted like one flat picture.
class Live2DCharacterCrossFader : public Component {
public:
    enum class FadeDirection { In, Out };

    static constexpr std::string_view LayerName = "Live2DCharacter";
    static constexpr int Live2DMaxCharacterCount = 32;
    // How many characters have been created since the program started.
    static inline int Live2DCharacterCount = 0;

    // Creates a camera below `parent` that draws the model into a texture, and shows this texture in `charaDisplay`.
    // When this component is destroyed, it also destroys the camera and `charaDisplay`.
    void CreateRenderTexture(Ref<TextureImage> charaDisplay, Ref<Node> parent);
    Ref<TextureImage> CharaDisplay() const { return _charaDisplay; }
    Ref<Camera> Live2DCharaCamera() const { return _camera; }

    float Opacity() const { return _charaDisplay->Alpha(); }
    void SetOpacity(float opacity);
    // `fadeTime` is the time, in seconds, for a fade all the way from invisible to opaque. A character that is already
    // half visible fades in within half that time. The task also succeeds when another fade replaces this one.
    Task<> FadeInAsync(float fadeTime) { return FadeAsync(FadeDirection::In, fadeTime); }
    Task<> FadeOutAsync(float fadeTime) { return FadeAsync(FadeDirection::Out, fadeTime); }
    Task<> FadeAsync(FadeDirection direction, float fadeTime);

    // Changes the character's colours. "暗所" darkens them towards the given colour, "セピア" turns them to sepia and
    // needs no colour, and any other name tints them with the colour.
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
    // Switches the shader to the filter `keyword`. `weight` is the name of the shader value that sets the strength of
    // this filter. The value rises from 0 to 1 within `duration` seconds.
    void RampUp(std::string_view keyword, const char* weight, float duration);

    Wired<Puppet> _model{this, "_model"};
    Ref<TextureImage> _charaDisplay;
    Ref<Camera> _camera;
    // Not shared with other characters, because it holds the colours of the light on this character.
    std::shared_ptr<Material> _material;
    AutoCancellationTokenSource _fadeCancellationTokenSource;
};

} // namespace Orvel::Addons::Live2D
