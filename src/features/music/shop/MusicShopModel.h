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

// The music shop as it is for one user: the player, who buys, or another, for whom the player chooses a gift.
class MusicShopModel {
public:
    MusicShopModel(const Shared::Services::MusicOwnedResponse& owned, bool isMe);

    const bool IsMe;
    std::set<int> MusicIds;
    std::set<int> Wishlists;
    int PreviewId = 0; // The song that is being heard; 0 while none is.

    std::vector<MusicCategory> Categories() const;
    std::vector<const MusicMaster*> SongsOf(MusicCategory category) const;

    bool NotOwnedOnly() const { return _saveData.NotOwnedOnly; }
    bool WishlistOnly() const { return _saveData.WishlistOnly; }
    void SetNotOwnedOnly(bool isOn);
    // It goes by the wishes of this moment, so that a song does not vanish under the finger that takes a wish back.
    void SetWishlistOnly(bool isOn);

private:
    MusicShopSaveData _saveData = MusicShopSaveData::Load();
    std::set<int> _listedWishes;
};
