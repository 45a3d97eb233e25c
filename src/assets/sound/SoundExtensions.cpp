#include "assets/sound/SoundExtensions.h"

#include "assets/sound/SoundPlayer.h"

void SoundExtensions::Play(OutgameSE se)
{
    SoundPlayer::SE().Play(se);
}
