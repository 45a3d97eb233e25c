#pragma once

#include "engine/audio/mixer/BusEffect.h"
#include "engine/layout/DataAsset.h"

namespace Engine {

// The names that layouts use for the effects.
const EnumTable& DescribeEnum(BusEffectKind);

} // namespace Engine

// One parameter of an effect on a bus, and the range of its values.
class SoundEffectParameter : public DataAsset {
public:
    BusEffectKind Effect() const { return _effectName; }
    // Converts EffectData::EffectParameter to the value of this parameter: 0 gives _min, and 1 gives _max.
    float Lerp(float value) const;
    void Apply(std::string_view busName, float value) const;

private:
    Setting<BusEffectKind> _effectName{this, "_effectName"};
    Setting<int> _index{this, "_index"};
    Setting<float> _min{this, "_min"};
    Setting<float> _max{this, "_max"};
    Setting<bool> _isExponential{this, "_isExponential"};
};

// An effect on the music while the player follows a slider path: the audio bus through which the song is sent, and the
// parameters of the bus.
class SoundEffectConfig : public DataAsset {
public:
    Setting<std::string> BusName{this, "_busName"};
    Wired<SoundEffectParameter[]> Parameters{this, "_parameters", Optional};
};

class SoundManagerConfig : public DataAsset {
public:
    // Indexed by NoteData::EffectType. Some entries are null. The first entry leaves the music as it is.
    Wired<SoundEffectConfig[]> SoundEffects{this, "SoundEffects"};
};
