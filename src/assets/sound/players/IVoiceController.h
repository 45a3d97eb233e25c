#pragma once

#include "engine/audio/Playback.h"

#include <string_view>

namespace Orvel::Sound {

// A character who can speak.
class IVoiceController {
public:
    virtual ~IVoiceController() = default;

    virtual Playback PlayVoice(std::string_view cueName, bool isLipSync) = 0;
    virtual void StopVoice() = 0;
    virtual void TogglePause(bool isPause) = 0;
    virtual void SetVolume(float volume) = 0;
};

} // namespace Orvel::Sound
