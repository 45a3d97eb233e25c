#pragma once

#include "assets/sound/players/SingleAcbPlayer.h"

namespace Orvel::Sound {

// Plays the voice lines of one cue sheet. A new line stops the previous one.
class VoicePlayer : public SingleAcbPlayer {
public:
    using SingleAcbPlayer::SingleAcbPlayer;

    Playback Play(std::string_view cueName);
    // How loud the left channel of the voice is at this moment, as a root mean square.
    float GetRms() const { return _player.Loudness(0); }
};

} // namespace Orvel::Sound
