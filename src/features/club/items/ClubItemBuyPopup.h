#pragma once

#include "engine/tasks/Task.h"
#include "shared/services/ClubRecords.h"

// Upgrades a club item by one level. The first level is the purchase of the item itself.
class ClubItemBuyPopup {
public:
    // Shows the price of the next level and lets the player buy it, or lists the conditions that are not met yet.
    // Returns true when the item has been upgraded, or has reached its highest level elsewhere in the meantime.
    static Task<bool> StartAsync(std::shared_ptr<Shared::Objects::ClubItem> item);

    // Takes the result of a purchase into the player's data. After a first purchase, the item object that was offered
    // becomes the player's own, so that there is only ever one object for an item. Only what a purchase changes is
    // copied from the reply, because a server may leave out the rest.
    static void ApplyPurchase(const Shared::Services::BuyClubItemResponse& reply,
                              const std::shared_ptr<Shared::Objects::ClubItem>& offered);
};
