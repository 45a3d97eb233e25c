#pragma once

#include "engine/audio/AudioPlayer.h"

class MeasureClock;
class SoundEffectConfig;

// The effect that a held note has on the music at the moment. This is a copy of the note's values, because the note may
// be destroyed by the next frame.
struct EffectData {
    int EffectType = 0;
    float EffectParameter = 0; // from 0 to 1
    // Identifies the point to which the note is moving on its path. The effect starts again with each new point.
    Identity Stretch = 0;
};

// An effect on the music. This base class sends the song through a bus, and the slider controls the parameters of the
// bus's effects.
class SoundEffect {
public:
    // Returns the kind of effect that belongs to the name of the bus, and sets up the bus.
    static std::unique_ptr<SoundEffect> Create(Ref<SoundEffectConfig> config);

    explicit SoundEffect(Ref<SoundEffectConfig> config) : _config(config) {}
    virtual ~SoundEffect() = default;

    virtual void OnStart(AudioPlayer& player, float value, const MeasureClock& measures);
    virtual void OnUpdate(AudioPlayer& player, float value, const MeasureClock& measures);

protected:
    Ref<SoundEffectConfig> _config;
};
