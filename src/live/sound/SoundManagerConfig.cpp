#include "live/sound/SoundManagerConfig.h"

#include "core/Numbers.h"
#include "engine/audio/Audio.h"

REGISTER_COMPONENT(SoundEffectParameter, DataAsset);
REGISTER_COMPONENT(SoundEffectConfig, DataAsset);
REGISTER_COMPONENT(SoundManagerConfig, DataAsset);

const EnumTable& Engine::DescribeEnum(BusEffectKind)
{
    using enum BusEffectKind;
    static const EnumTable table{
        {Echo, "Echo"}, {Reverb, "Reverb"}, {Roll, "Roll"}, {LowPass, "LowPass"}, {HighPass, "HighPass"}};
    return table;
}

float SoundEffectParameter::Lerp(float value) const
{
    return _isExponential ? _min * std::pow(_max / _min, value) : LerpUnclamped(_min, _max, value);
}

void SoundEffectParameter::Apply(std::string_view busName, float value) const
{
    Audio::SetEffectParameter(busName, _effectName, _index, value);
}
