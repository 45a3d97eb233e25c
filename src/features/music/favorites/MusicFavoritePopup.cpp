#include "features/music/favorites/MusicFavoritePopup.h"

#include "assets/sound/SoundExtensions.h"
#include "engine/widgets/KeyFocus.h"
#include "engine/widgets/Toggle.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"
#include "shared/api/IMusicService.h"
#include "ui/input/InputField.h"

REGISTER_COMPONENT(MusicFavoritePopup, QZVPopupContentBase);

using Shared::Services::IMusicService;

namespace {

std::string NameOfList(int deckId)
{
    const auto* deck = Player::Data->MusicFavoriteDecks.Find(deckId);
    return deck ? deck->Name : "";
}

// Stores which lists of favourites contain the song. Shows the change before the server has answered, and undoes it if
// the call fails.
Task<> SaveListsAsync(int musicId, std::vector<bool> statuses, std::function<void()> onChange)
{
    std::vector<bool> former;
    for (int deckId = 0; deckId < std::ssize(statuses); ++deckId)
        former.push_back(Player::IsFavorite(deckId, musicId));
    Player::UpdateMusicFavoriteDeck(musicId, statuses);
    onChange();

    if (!co_await UnlessRefused(ApiClient::Create<IMusicService>().SetMusicFavoriteStatusAsync(musicId, statuses))) {
        Player::UpdateMusicFavoriteDeck(musicId, former);
        onChange();
    }
}

Task<bool> RenameListAsync(int deckId, std::string name)
{
    if (!co_await UnlessRefused(ApiClient::Create<IMusicService>().SetMusicFavoriteDeckNameAsync(deckId, name)))
        co_return false;
    Player::UpdateMusicFavoriteDeckName(deckId, name);
    co_return true;
}

} // namespace

Task<> MusicFavoritePopup::ShowAsync(int musicId, std::function<void()> onChange)
{
    SetTitle(CommonTextType::FavoriteMusicSetting);
    for (int deckId = 0; deckId < _toggles.Count(); ++deckId) {
        _toggles[deckId]->SetSilently(Player::IsFavorite(deckId, musicId));
        SoundExtensions::AddSE(_toggles[deckId]->OnChanged);
        _names[deckId]->Edit(std::bind_front(NameOfList, deckId), std::bind_front(RenameListAsync, deckId));
    }

    co_await AddCancelButtonAsync();
    (co_await AddOKButtonAsync())->GetButton()->OnClick.Add(this, [this, musicId, onChange] {
        std::vector<bool> statuses;
        for (const Ref<Toggle>& toggle : _toggles)
            statuses.push_back(toggle->IsOn());
        SaveListsAsync(musicId, statuses, onChange).Forget();
    });
    co_await ShowAsync();
    // Opening a popup puts the caret into its first text field. Few players open this popup to rename a list, so the
    // caret is removed.
    KeyFocus::Set(nullptr);
}
