#include "features/club/customize/ClubCustomizeModel.h"

#include "shared/Player.h"

using Shared::Objects::ClubDeck;
using Shared::Objects::ClubItem;

ClubCustomizeModel::ClubCustomizeModel(Purpose purpose)
    : SelectedSpot(ClubItemSpotMaster::GetList().front()), _purpose(purpose)
{
    const auto& owned = Player::Data->Inventory.ClubItems;
    for (const auto& [id, item] : owned) {
        if (item->IsKnown() && item->Master()->IsValidTerm() && (purpose != Purpose::Upgrade || item->HasNextLevel()))
            _items.push_back(item);
    }
    if (purpose == Purpose::Upgrade)
        return;
    for (const ClubItemMaster* master : ClubItemMaster::GetList()) {
        if (!owned.contains(master->Id) && master->IsValidTerm() && master->GetDetail(1))
            _items.push_back(std::make_shared<ClubItem>(ClubItem{.Id = master->Id}));
    }
}

ClubDeck& ClubCustomizeModel::CurrentDeck() const
{
    const bool isEffectDeck = _purpose == Purpose::EffectDeck;
    return Player::Data->ClubDecks.at(isEffectDeck ? Player::Data->ClubEffectDeckId : Player::Data->ClubVisualDeckId);
}

int ClubCustomizeModel::SelectedSpotCurrentItemId() const
{
    const int* itemId = CurrentDeck().ValidItemIds().Find(SelectedSpot.Get()->Id);
    return itemId ? *itemId : 0;
}

const ClubItemSpotMaster* ClubCustomizeModel::SpotToFill() const
{
    const auto placed = CurrentDeck().ValidItemIds();
    for (const ClubItemSpotMaster* spot : ClubItemSpotMaster::GetList())
        if (!placed.contains(spot->Id)
            && std::ranges::any_of(ItemsFor(spot), [](const Item& item) { return item->Level > 0; }))
            return spot;
    return ClubItemSpotMaster::GetList().front();
}

auto ClubCustomizeModel::ItemsFor(const ClubItemSpotMaster* spot) const -> std::vector<Item>
{
    std::vector<Item> items = _items;
    std::erase_if(items, [spot](const Item& item) { return !spot->CanSet(item->Master()->Spot()); });
    return items;
}
