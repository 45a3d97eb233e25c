#include "app/home/HomeNews.h"
#include "features/music/presents/MusicPresentInfoPopup.h"
#include "features/music/presents/MusicsPresentInfoPopup.h"
#include "framework/popup/OpenPopup.h"
#include "master/music/MusicMaster.h"
#include "shared/Player.h"
#include "shared/services/HomeRecords.h"

using Shared::Services::MusicPresent;

namespace {

// Adds the player's new gift songs to the inventory, and shows a popup for each of them. If more than four of these
// songs have no sender, a single popup lists them.
const HomeNews presentedSongs(HomeOrder::Songs, [](const auto& news, HomeNews::Notices& notices) {
    constexpr std::size_t MostSingleNotices = 4;

    std::vector<MusicPresent> presents = news.MusicPresents;
    std::erase_if(presents, [](const MusicPresent& present) { return !MusicMaster::GetOrDefault(present.MusicId); });
    std::vector<int> fromNobody;
    for (const MusicPresent& present : presents) {
        Player::Data->Inventory.Musics.insert(present.MusicId);
        if (!present.SentUserProfile)
            fromNobody.push_back(present.MusicId);
    }

    if (fromNobody.size() > MostSingleNotices) {
        notices.push_back([fromNobody] { return OpenPopupAsync<MusicsPresentInfoPopup>(fromNobody); });
        std::erase_if(presents, [](const MusicPresent& present) { return !present.SentUserProfile; });
    }
    for (const MusicPresent& present : presents) {
        notices.push_back([present] {
            return OpenPopupAsync<MusicPresentInfoPopup>(present.MusicId, present.SentUserProfile, present.StampId);
        });
    }
});

} // namespace
