#include "features/music/presents/MusicPresentNotices.h"

#include "features/music/presents/MusicPresentInfoPopup.h"
#include "features/music/presents/MusicsPresentInfoPopup.h"
#include "framework/popup/OpenPopup.h"
#include "master/music/MusicMaster.h"
#include "shared/Player.h"

using Shared::Services::MusicPresent;

std::vector<std::function<Task<>()>> ReceiveMusicPresents(std::vector<MusicPresent> presents)
{
    constexpr std::size_t MostSingleNotices = 4;

    std::erase_if(presents, [](const MusicPresent& present) { return !MusicMaster::GetOrDefault(present.MusicId); });
    std::vector<int> fromNobody;
    for (const MusicPresent& present : presents) {
        Player::Data->Inventory.Musics.insert(present.MusicId);
        if (!present.SentUserProfile)
            fromNobody.push_back(present.MusicId);
    }

    std::vector<std::function<Task<>()>> notices;
    if (fromNobody.size() > MostSingleNotices) {
        notices.push_back([fromNobody] { return OpenPopupAsync<MusicsPresentInfoPopup>(fromNobody); });
        std::erase_if(presents, [](const MusicPresent& present) { return !present.SentUserProfile; });
    }
    for (const MusicPresent& present : presents) {
        notices.push_back([present] {
            return OpenPopupAsync<MusicPresentInfoPopup>(present.MusicId, present.SentUserProfile, present.StampId);
        });
    }
    return notices;
}
