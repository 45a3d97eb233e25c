#include "features/medley/MedleyIconGrid.h"

#include "master/music/MusicMaster.h"
#include "shared/Player.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(MedleyIconGrid);

void MedleyIconGrid::SetData(const std::vector<const MusicMaster*>& musics, bool isShowNoOwnedInfo)
{
    for (std::size_t slot = 0; slot < std::min(musics.size(), _cellImage.size()); ++slot) {
        const MusicMaster* music = musics[slot];
        _cellImage[slot]->SetActive(music != nullptr);
        _noSetMusicImage[slot]->SetActive(!music);
        _noOwndedImage[slot]->SetActive(isShowNoOwnedInfo && music && music->IsValidTerm()
                                        && !Player::IsOwnedMusic(music));
        if (music)
            ShowTexture(music->GetTextureAsync(), _cellImage[slot]);
    }
}
