#include "assets/sound/BGMAttribute.h"

#include "assets/sound/SoundPlayer.h"

BGMAttribute::BGMAttribute() : FileName(SoundPlayer::DefaultBGMFileName) {}

void BGMAttribute::Play() const
{
    if (!FileName.empty())
        SoundPlayer::BGM().Play(std::string(SoundPlayer::BGMPrefix) + FileName, 0);
}
