#include "assets/sound/players/VoicePlayer.h"

namespace Orvel::Sound {

Playback VoicePlayer::Play(std::string_view cueName)
{
    Stop();
    return SingleAcbPlayer::Play(cueName, false);
}

} // namespace Orvel::Sound
