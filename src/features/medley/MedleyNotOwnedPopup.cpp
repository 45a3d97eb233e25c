#include "features/medley/MedleyNotOwnedPopup.h"

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "master/music/MusicMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(MedleyNotOwnedPopup, QZVPopupContentBase);

Task<> MedleyNotOwnedPopup::ShowAsync(const std::vector<const MusicMaster*>& musics, const std::string& buttonName)
{
    SetTitle(CommonTextType::SetlistError, buttonName);
    _infoText->SetText(Format(CommonTextType::CannotDueToHavingNotOwnedMusic, buttonName));
    for (std::size_t slot = 0; slot < _slots.size(); ++slot) {
        const MusicMaster* music = At(musics, slot);
        _slots[slot]->SetActive(music != nullptr);
        if (!music)
            continue;
        _musicNames[slot]->SetText(music->GetNameOrHiddenString());
        _musicsTexts[slot]->SetActive(!music->HasUnlockInfo());
        ShowTexture(music->GetTextureAsync(false), _musicImages[slot]);
    }
    return ShowAsync();
}
