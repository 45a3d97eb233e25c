#include "features/medley/select/MedleyAutoMixConfirmPopup.h"

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "master/music/MusicMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(MedleyAutoMixConfirmPopup, QZVPopupContentBase);

Task<bool> MedleyAutoMixConfirmPopup::ShowAsync(std::vector<const MusicMaster*> musics)
{
    return _answer.WhenClosedAsync(OpenAsync(std::move(musics)));
}

Task<> MedleyAutoMixConfirmPopup::OpenAsync(std::vector<const MusicMaster*> musics)
{
    SetTitle(CommonTextType::AutoMix);
    for (std::size_t slot = 0; slot < std::min(musics.size(), _jackets.size()); ++slot) {
        _texts[slot]->SetText(musics[slot]->Name);
        ShowTexture(musics[slot]->GetTextureAsync(), _jackets[slot]);
    }
    co_await AddCancelButtonAsync();
    co_await AddButtonAsync("OK", [this] { _answer.Give(true); });
    co_await ShowAsync();
}
