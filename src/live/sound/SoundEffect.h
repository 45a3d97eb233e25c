#pragma once

#include "engine/audio/AudioPlayer.h"

class MeasureClock;
class SoundEffectConfig;

// What a held note does to the music just now. It is a value, for the note may be gone by the next frame.
struct EffectData {
    int EffectType = 0;
    float EffectParameter = 0; // from 0 to 1
    // The point that the note is on its way to. The effect starts anew with each.
    Identity Stretch = 0;
};

// An effect on the music. This plain kind sends the song through a bus whose knobs follow the slider.
class SoundEffect {
public:
    // The kind that the bus's name asks for. Sets up that bus.
    static std::unique_ptr<SoundEffect> Create(Ref<SoundEffectConfig> config);

    explicit SoundEffect(Ref<SoundEffectConfig> config) : _config(config) {}
    virtual ~SoundEffect() = default;

    virtual void OnStart(AudioPlayer& player, float value, const MeasureClock& measures);
    virtual void OnUpdate(AudioPlayer& player, float value, const MeasureClock& measures);

protected:
    Ref<SoundEffectConfig> _config;
};
