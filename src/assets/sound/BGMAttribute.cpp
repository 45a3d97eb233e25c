#include "assets/sound/BGMAttribute.h"

#include "assets/sound/SoundPlayer.h"

void BGMAttribute::Play() const
{
    SoundPlayer::BGM().Play(std::string(SoundPlayer::BGMPrefix) + FileName, 0);
}
