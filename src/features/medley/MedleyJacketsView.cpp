#include "features/medley/MedleyJacketsView.h"

#include "master/music/MusicMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(MedleyJacketsView);

void MedleyJacketsView::SetData(const std::vector<int>& musicIds)
{
    for (std::size_t slot = 0; slot < std::min(musicIds.size(), _jackets.size()); ++slot)
        ShowTexture(MusicMaster::Get(musicIds[slot])->GetTextureAsync(true), _jackets[slot]);
}
