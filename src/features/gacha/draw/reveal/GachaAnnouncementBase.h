#pragma once

#include "engine/motion/TimelinePlayer.h"
#include "engine/scene/Operation.h"
#include "features/gacha/draw/reveal/GachaVoice.h"
#include "features/gacha/draw/steps/GachaAnimationSteps.h"

class GachaAnimationFadeOut;
class GachaAnimationModel;

// The base of the scenes in which a rare card speaks before it is revealed. At a signal from the timeline, the voice
// and the text begin. When both have finished, a flash of light ends the scene. A tap does not end it early.
class GachaAnnouncementBase : public Component, public IGachaFlavorView {
protected:
    GachaAnnouncementBase() = default;

    void SetSpeech(const GachaAnimationModel& model);
    // Plays the timeline from its current position, until the flash of light is over.
    Task<> PlayUntilFadedAsync(CancelToken token);
    virtual Task<> PlayTextAsync() = 0;

    void OnInactive() override { _voice.Stop(); }

    Wired<TimelinePlayer> _playableDirector{this, "_playableDirector"};

private:
    Task<> PlayVoiceAsync();

    Wired<GachaAnimationFadeOut> _fadeOut{this, "_fadeOut"};
    GachaVoice _voice;
    bool _fadeOuted = false;

    Operation _playVoiceForSignal{this, "PlayVoiceForSignal", [this] { PlayVoiceAsync().Forget(); }};
};
