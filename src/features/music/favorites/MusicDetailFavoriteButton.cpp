#include "features/music/favorites/MusicDetailFavoriteButton.h"

#include "features/music/favorites/MusicFavoritePopup.h"
#include "framework/popup/OpenPopup.h"
#include "shared/Player.h"

REGISTER_COMPONENT(MusicDetailFavoriteButton);

void MusicDetailFavoriteButton::SetData(int musicId)
{
    _musicId = musicId;
    const bool isFavorite = Player::IsFavorite(musicId);
    _onButton->SetActive(isFavorite);
    _offButton->SetActive(!isFavorite);
}

void MusicDetailFavoriteButton::OnWake()
{
    OnPress(this, _onButton, [this] { return EditAsync(); });
    OnPress(this, _offButton, [this] { return EditAsync(); });
}

Task<> MusicDetailFavoriteButton::EditAsync()
{
    return OpenPopupAsync<MusicFavoritePopup>(_musicId, [button = Ref(this)] {
        if (button) {
            button->SetData(button->_musicId);
            button->_onUpdate.Emit();
        }
    });
}
