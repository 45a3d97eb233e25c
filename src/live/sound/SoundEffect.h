#pragma once

#include "engine/audio/AudioPlayer.h"

class MeasureClock;
class SoundEffectConfig;

// The effect that a held note has on the music. This is a copy of the note's values, because the note may be destroyed
// by the next frame.
struct EffectData {
    int EffectType = 0;
    float EffectParameter = 0; // from 0 to 1
    // Identifies the note at which the current stretch of the held path ends. The effect starts again whenever this
    // note changes.
    Identity Stretch = 0;
};

// An effect on the music. In this base class, the song is sent through an audio bus with effects, and the slider
// controls the parameters of these effects.
class SoundEffect {
public:
    // Creates the SoundEffect for a configuration, and sets up its bus. The class of the SoundEffect depends on the
    // name of the bus.
    static std::unique_ptr<SoundEffect> Create(Ref<SoundEffectConfig> config);

    explicit SoundEffect(Ref<SoundEffectConfig> config) : _config(config) {}
    virtual ~SoundEffect() = default;

    virtual void OnStart(AudioPlayer& player, float value, const MeasureClock& measures);
    virtual void OnUpdate(AudioPlayer& player, float value, const MeasureClock& measures);

protected:
    Ref<SoundEffectConfig> _config;
};
