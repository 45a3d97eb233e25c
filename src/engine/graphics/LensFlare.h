#pragma once

#include "engine/graphics/Image.h"

namespace Engine {

// What a lamp leaves in a lens: the images below it, which lie on the line from the lamp through the lens's middle.
// On a canvas or in the world:
//
//     <LensFlare hue="0.9" brightness="1.2">
//       <FlareImage picture="flares/glow" size="400"/>
//       <FlareImage picture="flares/disc" size="60" distance="1.6"/>
//     </LensFlare>
class LensFlare : public Component {
public:
    // The images keep the hues of their own colours.
    static constexpr float OwnHues = -1;

    // From 0 to 1, for all images.
    void SetHue(float hue) { _hue = hue; }
    float Scale() const { return _scale; }
    void SetScale(float scale) { _scale = scale; }
    void SetBrightness(float brightness) { _brightness = brightness; }

protected:
    void OnActive() override { Place(); }
    void UpdateLate() override { Place(); }

private:
    void Place();

    Setting<float> _hue{this, "hue", OwnHues};
    Setting<float> _scale{this, "flareScale", 1};
    Setting<float> _brightness{this, "brightness", 1};
    // Without them both are the flare's own node, and all its images lie on the lamp.
    Wired<Node> _lamp{this, "lamp", Optional};
    Wired<Node> _middle{this, "middle", Optional};
};

// One of the images that make up a flare. It only adds light.
class FlareImage : public Image {
public:
    FlareImage();

    // 0 at the lamp, 1 in the middle of the lens, 2 as far on the other side of it.
    float Distance() const { return _distance; }
    void Light(float hue, float brightness);

protected:
    void OnBuildMesh(Mesh& mesh) override;

private:
    Setting<float> _distance{this, "distance"};
    float _hue = LensFlare::OwnHues;
    float _brightness = 1;
};

} // namespace Engine
