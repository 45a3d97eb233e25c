#pragma once

#include "engine/puppet/Puppet.h"

namespace Orvel::Sound {
class VoicePlayer;
}

namespace Orvel::Addons::Live2D {

// While this component is enabled, it opens the model's mouth according to the loudness of the voice.
class Live2DCharacterLipSyncInput : public Component {
public:
    void Initialize(std::shared_ptr<Sound::VoicePlayer> player);

    Setting<float> Gain{this, "Gain", 1.0f};
    // How long the mouth takes to follow the loudness, in tenths of a second.
    Setting<float> Smoothing{this, "Smoothing", 1.0f};
    // Returns the current loudness, from 0 to about 1.
    std::function<float()> RmsGetter;

protected:
    void Update() override;
    void OnInactive() override;

private:
    Wired<Puppet> _target{this, "_target"};
    float _lastRms = 0;
    float _velocityBuffer = 0;
};

} // namespace Orvel::Addons::Live2D
