#include "features/music/shop/MusicWishListView.h"

#include "master/music/MusicMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(MusicWishListView);

void MusicWishListView::SetList(const std::vector<int>& musicIds)
{
    SetActive(!musicIds.empty());
    for (std::size_t slot = 0; slot < _jackets.size(); ++slot) {
        const MusicMaster* music = slot < musicIds.size() ? MusicMaster::GetOrDefault(musicIds[slot]) : nullptr;
        _jackets[slot]->SetActive(music != nullptr);
        if (music)
            ShowTexture(music->GetTextureAsync(), _jackets[slot]);
    }
}
