#pragma once

#include "assets/sound/players/SingleAcbPlayer.h"

namespace Orvel::Sound {

// Speaks the lines of one sheet. A new line cuts the one before.
class VoicePlayer : public SingleAcbPlayer {
public:
    using SingleAcbPlayer::SingleAcbPlayer;

    Playback Play(std::string_view cueName);
    // How loud it speaks just now, for the movement of a mouth.
    float GetRms() const { return _player.Loudness(0); }
};

} // namespace Orvel::Sound
