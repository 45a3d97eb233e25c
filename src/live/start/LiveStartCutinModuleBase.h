#pragma once

#include "engine/audio/AudioPlayer.h"
#include "framework/scene/ModuleBase.h"

namespace Engine {
class ClipPlayer;
}

// Covers the screen from the press of the start button until the live has opened. The layout leaves its node inactive
// until then.
class LiveStartCutinModuleBase : public ModuleBase {
public:
    // Shows the cut-in with the voice of this character, if that can be loaded. Done when the cut-in covers the screen.
    Task<> ShowAsync(Ref<IModule> caller, int characterId);
    // Uncovers the screen. The caller's screen is hidden first, so that the live appears and not the screen before it.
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
