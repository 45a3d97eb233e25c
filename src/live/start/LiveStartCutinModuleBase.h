#pragma once

#include "engine/audio/AudioPlayer.h"
#include "framework/scene/ModuleBase.h"

namespace Engine {
class ClipPlayer;
}

// Covers the screen from the press of the start button until the live has opened. Its node begins inactive.
class LiveStartCutinModuleBase : public ModuleBase {
public:
    // With that character's voice, if there is one. Done when it has come in.
    Task<> ShowAsync(Ref<IModule> caller, int characterId);
    // The caller's screen goes first, so that the live is what comes to light.
    Task<> CloseAsync() override;

protected:
    Playback _sePlayback;

private:
    Task<> SpeakAsync(int characterId);

    Wired<ClipPlayer> _animation{this, "_animation"};
    Setting<std::string> _hideAnimationClip{this, "_hideAnimationClip"};
    std::optional<AudioPlayer> _voicePlayer;
    Playback _voicePlayback;
    Ref<IModule> _caller;
};
