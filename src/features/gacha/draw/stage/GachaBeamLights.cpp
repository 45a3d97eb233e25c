#include "features/gacha/draw/stage/GachaBeamLights.h"

#include "core/Numbers.h"

#include <numbers>

REGISTER_COMPONENT(GachaBeamLightUnit);
REGISTER_COMPONENT(GachaBeamLights);

void ParseSetting(std::string_view text, GachaBeamLightSetting& setting)
{
    const auto colors = ParsedSetting<std::vector<Color>>(text);
    if (colors.size() != 2)
        throw FieldError("expected two colours for each beam: the glow, then the core");
    setting = {colors[0], colors[1]};
}

void GachaBeamLightUnit::Render(Vector3 masterScale, float thickness, const GachaBeamLightSetting& setting)
{
    GetRect()->SetScale(masterScale / ScaleUnit * Vector3{thickness / ThicknessUnit, 1, 1});
    _glow->SetColor(setting.GlowColor);
    _core->SetColor(setting.CoreColor);
}

void GachaBeamLights::Place()
{
    const int count = _lights.Count();
    if (count < 2)
        return;

    const Ref<Rect> first = _lights[0]->GetRect();
    const Ref<Rect> last = _lights[count - 1]->GetRect();
    for (int index = 0; index < count; ++index) {
        const float along = float(index) / float(count - 1);
        _lights[index]->Render(_masterScale, ThicknessAt(along), At(*_lightSettings, index));
        if (index == 0 || index == count - 1)
            continue;
        const Ref<Rect> rect = _lights[index]->GetRect();
        if (_useRotationMorph)
            rect->SetAngles(Lerp(first->Angles(), last->Angles(), along));
        if (_usePositionMorph)
            rect->SetLocalPosition(Lerp(first->LocalPosition(), last->LocalPosition(), along));
    }
}

float GachaBeamLights::ThicknessAt(float along) const
{
    constexpr float Still = 100;
    const float phase =
        _waveAnimationTime * _waveAnimationSpeed + along * _waveFrequency * 2 * std::numbers::pi_v<float>;
    const float wave = _useWaveAnimation ? _waveAmplitude * std::sin(phase) : Still;
    return Clamp(wave + _thicknessOffset, *_minThickness, *_maxThickness);
}
