#pragma once

#include "engine/streams/Property.h"
#include "master/club/ClubItemMaster.h"
#include "shared/objects/Club.h"

// What the screens on which club items are placed or raised know apart from their widgets.
class ClubCustomizeModel {
public:
    using Item = std::shared_ptr<Shared::Objects::ClubItem>;
    enum class Purpose { VisualDeck, EffectDeck, Upgrade };

    explicit ClubCustomizeModel(Purpose purpose);

    Property<const ClubItemSpotMaster*> SelectedSpot;

    // The player's own, not a copy.
    Shared::Objects::ClubDeck& CurrentDeck() const;
    // 0 when the spot is empty.
    int SelectedSpotCurrentItemId() const;
    // An empty one for which the player has something, or the first.
    const ClubItemSpotMaster* SpotToFill() const;
    // What could stand there. To place are also those that can be bought, at level 0 behind the player's own; to raise
    // are only those that have a next level.
    std::vector<Item> ItemsFor(const ClubItemSpotMaster* spot) const;

private:
    Purpose _purpose;
    std::vector<Item> _items;
};
