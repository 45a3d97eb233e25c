#pragma once

#include "engine/audio/AudioPlayer.h"
#include "framework/scene/ModuleBase.h"

namespace Engine {
class ClipPlayer;
}

// A cut-in that covers the screen from the press of the start button until the live has opened. Its layout keeps it
// inactive until ShowAsync() is called.
class LiveStartCutinModuleBase : public ModuleBase {
public:
    // Shows the cut-in with the voice of this character. If the voice cannot be loaded, the cut-in is silent. The task
    // ends when the cut-in covers the screen and the voice has begun.
    Task<> ShowAsync(Ref<IModule> caller, int characterId);
    // Removes the cut-in, so that the live appears. Before that, hides the screen from which the live was started.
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
