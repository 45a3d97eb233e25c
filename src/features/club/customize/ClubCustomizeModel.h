#pragma once

#include "engine/streams/Property.h"
#include "master/club/ClubItemMaster.h"
#include "shared/objects/Club.h"

// Holds the data of the screens on which club items are placed or upgraded: the selected spot, the club deck, and the
// items that the player can choose.
class ClubCustomizeModel {
public:
    using Item = std::shared_ptr<Shared::Objects::ClubItem>;
    enum class Purpose { VisualDeck, EffectDeck, Upgrade };

    explicit ClubCustomizeModel(Purpose purpose);

    Property<const ClubItemSpotMaster*> SelectedSpot;

    // Returns the deck in the player's data, not a copy.
    Shared::Objects::ClubDeck& CurrentDeck() const;
    // 0 when the spot is empty.
    int SelectedSpotCurrentItemId() const;
    // Returns the first empty spot for which the player owns an item, or else the first of all spots.
    const ClubItemSpotMaster* SpotToFill() const;
    // Returns the items that fit the spot. When the player places items, this includes items that they can buy. These
    // items have level 0, and come last. When the player upgrades items, this includes only items that have a next
    // level.
    std::vector<Item> ItemsFor(const ClubItemSpotMaster* spot) const;

private:
    Purpose _purpose;
    std::vector<Item> _items;
};
