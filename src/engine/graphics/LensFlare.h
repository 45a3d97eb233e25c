#pragma once

#include "engine/graphics/Image.h"

namespace Engine {

// Imitates the reflections that a lamp causes in the lens of a camera. All FlareImages in its node's branch are placed
// on the line from the lamp through the middle of the lens. Works on a canvas and in the world:
//
//     <LensFlare lamp="@lamp" hue="0.9" brightness="1.2">
//       <FlareImage picture="flares/glow" size="400"/>
//       <FlareImage picture="flares/disc" size="60" distance="1.6"/>
//     </LensFlare>
class LensFlare : public Component {
public:
    // The hue for SetHue() that lets each image keep the hue of its own colour.
    static constexpr float OwnHues = -1;

    // Gives all images the same hue, from 0 to 1.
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
    // The nodes at the lamp and in the middle of the lens. A node that the layout does not set is replaced by the
    // flare's own node. If neither is set, all images lie on one point.
    Wired<Node> _lamp{this, "lamp", Optional};
    Wired<Node> _middle{this, "middle", Optional};
};

// One of the images of a LensFlare. Its colours are added to what lies below, so it only brightens.
class FlareImage : public Image {
public:
    FlareImage();

    // The image's position on the line: 0 is at the lamp, 1 in the middle of the lens, and 2 at the same distance on
    // the other side of the middle.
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
