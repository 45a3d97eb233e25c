#include "assets/sound/players/SEPlayer.h"

namespace Orvel::Sound {

SEPlayer::SEPlayer(std::string cueSheetName, std::uint64_t encryptKey)
    : SingleAcbPlayer(std::move(cueSheetName), encryptKey)
{
    SetFadeTime(0);
}

void SEPlayer::SetFadeTime(int milliseconds)
{
    _fadeTime = milliseconds;
    _player.SetFader(milliseconds, milliseconds);
}

} // namespace Orvel::Sound
