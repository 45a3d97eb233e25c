#include "features/music/shop/MusicShopModel.h"

#include "core/RecordTable.h"
#include "master/music/MusicMaster.h"
#include "shared/logic/MusicSale.h"

const RecordTable<MusicShopSaveData>& MusicShopSaveData::Describe()
{
    static const RecordTable<MusicShopSaveData> table{
        "MusicShopSaveData",
        {"NotOwnedOnly", &MusicShopSaveData::NotOwnedOnly},
        {"WishlistOnly", &MusicShopSaveData::WishlistOnly},
    };
    return table;
}

MusicShopModel::MusicShopModel(const Shared::Services::MusicOwnedResponse& owned, bool isMe)
    : IsMe(isMe),
      MusicIds(owned.MusicIds.begin(), owned.MusicIds.end()),
      Wishlists(owned.Wishlists.begin(), owned.Wishlists.end()),
      _listedWishes(Wishlists)
{
}

std::vector<MusicCategory> MusicShopModel::Categories() const
{
    std::vector<MusicCategory> categories = EnumValues<MusicCategory>();
    std::erase_if(categories,
                  std::not_fn(IsMe ? MusicCategoryExtensions::CanPurchase : MusicCategoryExtensions::CanPresent));
    return categories;
}

std::vector<const MusicMaster*> MusicShopModel::SongsOf(MusicCategory category) const
{
    return MusicMaster::Where([&](const MusicMaster* music) {
        return music->Category == category && Shared::Logic::IsOnSale(music)
               && !(NotOwnedOnly() && MusicIds.contains(music->Id))
               && (!WishlistOnly() || _listedWishes.contains(music->Id));
    });
}

void MusicShopModel::SetNotOwnedOnly(bool isOn)
{
    _saveData.NotOwnedOnly = isOn;
    _saveData.Save();
}

void MusicShopModel::SetWishlistOnly(bool isOn)
{
    _saveData.WishlistOnly = isOn;
    _saveData.Save();
    _listedWishes = Wishlists;
}
