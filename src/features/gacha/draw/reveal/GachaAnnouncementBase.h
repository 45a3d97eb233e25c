#pragma once

#include "engine/motion/TimelinePlayer.h"
#include "engine/scene/Operation.h"
#include "features/gacha/draw/reveal/GachaVoice.h"
#include "features/gacha/draw/steps/GachaAnimationSteps.h"

class GachaAnimationFadeOut;
class GachaAnimationModel;

// A scene in which a card speaks before it is seen. At a signal of its timeline the voice begins and the text is
// written; when both are through, a burst of light ends the scene. No tap cuts a rare card short.
class GachaAnnouncementBase : public Component, public IGachaFlavorView {
protected:
    GachaAnnouncementBase() = default;

    void SetSpeech(const GachaAnimationModel& model);
    // From the present moment of the timeline to the end.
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
