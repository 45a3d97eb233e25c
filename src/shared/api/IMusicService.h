#pragma once

#include "shared/api/Method.h"
#include "shared/objects/Inventory.h"
#include "shared/services/MusicRecords.h"

namespace Shared::Services {

// Calls about songs: the keys to their encrypted sound, hidden songs, the song shop, gifts and lists of favourites.
struct IMusicService {
    static constexpr Method<MusicEncryptInfo(int musicId)> GetMusicInfoAsync{"IMusicService/GetMusicInfoAsync",
                                                                             LeavesInputFree};
    static constexpr Method<std::optional<HiddenMusicInfo>(std::vector<int> musicIds)> GetHiddenMusicAsync{
        "IMusicService/GetHiddenMusicAsync"};
    static constexpr Method<MusicOwnedResponse(std::int64_t userId)> GetMusicOwnedInfoAsync{
        "IMusicService/GetMusicOwnedInfoAsync"};
    static constexpr Method<std::vector<int>()> GetMyMusicWishListAsync{"IMusicService/GetMyMusicWishListAsync"};
    static constexpr Method<void(int deckId, std::string name)> SetMusicFavoriteDeckNameAsync{
        "IMusicService/SetMusicFavoriteDeckNameAsync"};
    static constexpr Method<void(int musicId, std::vector<bool> statuses)> SetMusicFavoriteStatusAsync{
        "IMusicService/SetMusicFavoriteStatusAsync"};
    static constexpr Method<void(int musicId, bool status)> SetMusicWishlistAsync{
        "IMusicService/SetMusicWishlistAsync"};
    static constexpr Method<Objects::Inventory(int musicId)> PurchaseMusicAsync{"IMusicService/PurchaseMusicAsync"};
    static constexpr Method<OrderedMap<int, int>(MusicPresentRequest request)> PresentMusicAsync{
        "IMusicService/PresentMusicAsync"};
    static constexpr Method<std::vector<MusicPresent>()> GetMusicPresentInfoAsync{
        "IMusicService/GetMusicPresentInfoAsync"};
};

using MusicServiceClient = IMusicService;

} // namespace Shared::Services
