#pragma once

#include "engine/graphics/Graphic.h"

#include <vector>

struct GachaBeamLightSetting {
    Color GlowColor;
    Color CoreColor;
};
void ParseSetting(std::string_view text, GachaBeamLightSetting& setting); // two colours: "#glow #core"

// One beam of light: a wide glow with a thin core.
class GachaBeamLightUnit : public Component {
public:
    // Render() gets the scale and the thickness in percent. With these values, the beam has its normal size.
    static constexpr float ScaleUnit = 100;
    static constexpr float ThicknessUnit = 100;

    void Render(Vector3 masterScale, float thickness, const GachaBeamLightSetting& setting);

private:
    Wired<Graphic> _glow{this, "_glow"};
    Wired<Graphic> _core{this, "_core"};
};

// A fan of light beams. The beams between the first and the last can be spread evenly between these two. A wave can run
// through the fan, which makes the beams thicker and thinner.
class GachaBeamLights : public Component {
protected:
    void OnActive() override { Place(); }
    void Update() override { Place(); }

private:
    void Place();
    float ThicknessAt(float along) const;

    Setting<std::vector<GachaBeamLightSetting>> _lightSettings{this, "_lightSettings"};
    Wired<GachaBeamLightUnit[]> _lights{this, "_lights"};
    Setting<Vector3> _masterScale{this, "_masterScale", Vector3{100, 100, 100}};
    Setting<float> _minThickness{this, "_minThickness", 0};
    Setting<float> _maxThickness{this, "_maxThickness", 100};
    Setting<float> _thicknessOffset{this, "_thicknessOffset", 100};
    Setting<float> _waveAnimationSpeed{this, "_waveAnimationSpeed", 20};
    Setting<float> _waveAnimationTime{this, "_waveAnimationTime", 0}; // changed only by clips
    Setting<float> _waveAmplitude{this, "_waveAmplitude", 50};
    Setting<float> _waveFrequency{this, "_waveFrequency", 10};
    Setting<bool> _usePositionMorph{this, "_usePositionMorph"};
    Setting<bool> _useRotationMorph{this, "_useRotationMorph"};
    Setting<bool> _useWaveAnimation{this, "_useWaveAnimation"};
};
