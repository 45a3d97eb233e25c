#pragma once

#include "framework/savedata/SaveData.h"
#include "shared/services/MusicRecords.h"

struct MusicMaster;
enum class MusicCategory;

struct MusicShopSaveData : Orvel::SaveData::SaveData<MusicShopSaveData> {
    bool NotOwnedOnly = false;
    bool WishlistOnly = false;

    static const RecordTable<MusicShopSaveData>& Describe();
};

// What the music shop shows for one user: either the player, who buys songs for themselves, or another user, to whom
// the player wants to give a song.
class MusicShopModel {
public:
    MusicShopModel(const Shared::Services::MusicOwnedResponse& owned, bool isMe);

    const bool IsMe;
    std::set<int> MusicIds;
    std::set<int> Wishlists;
    int PreviewId = 0; // the song whose preview is playing, or 0

    std::vector<MusicCategory> Categories() const;
    std::vector<const MusicMaster*> SongsOf(MusicCategory category) const;

    bool NotOwnedOnly() const { return _saveData.NotOwnedOnly; }
    bool WishlistOnly() const { return _saveData.WishlistOnly; }
    void SetNotOwnedOnly(bool isOn);
    // When this is switched on, the filter keeps a copy of the wish list. So a song that the player takes off the wish
    // list does not vanish from the screen at once.
    void SetWishlistOnly(bool isOn);

private:
    MusicShopSaveData _saveData = MusicShopSaveData::Load();
    std::set<int> _listedWishes;
};
