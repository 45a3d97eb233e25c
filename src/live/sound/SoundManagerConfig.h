#pragma once

#include "engine/audio/mixer/BusEffect.h"
#include "engine/layout/DataAsset.h"

namespace Engine {

// For the layout, which names the effects.
const EnumTable& DescribeEnum(BusEffectKind);

} // namespace Engine

// One knob of an effect on a bus, and the range through which the slider turns it.
class SoundEffectParameter : public DataAsset {
public:
    BusEffectKind Effect() const { return _effectName; }
    // 0 gives the least value, 1 the greatest.
    float Lerp(float value) const;
    void Apply(std::string_view busName, float value) const;

private:
    Setting<BusEffectKind> _effectName{this, "_effectName"};
    Setting<int> _index{this, "_index"};
    Setting<float> _min{this, "_min"};
    Setting<float> _max{this, "_max"};
    Setting<bool> _isExponential{this, "_isExponential"};
};

// An effect that a slider path lays on the music: the bus through which the song is sent, and its knobs.
class SoundEffectConfig : public DataAsset {
public:
    Setting<std::string> BusName{this, "_busName"};
    Wired<SoundEffectParameter[]> Parameters{this, "_parameters", Optional};
};

class SoundManagerConfig : public DataAsset {
public:
    // By the notes' effect type, with gaps. The first is the music as it is.
    Wired<SoundEffectConfig[]> SoundEffects{this, "SoundEffects"};
};
