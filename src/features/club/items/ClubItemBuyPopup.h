#pragma once

#include "engine/tasks/Task.h"
#include "shared/services/ClubRecords.h"

// Upgrades a club item by one level. The first level is the purchase of the item itself.
class ClubItemBuyPopup {
public:
    // Shows the price of the next level and lets the player buy it, or lists the conditions that are not met yet.
    // Returns true when the player has bought the level. Also returns true when the player owns the item and no next
    // level is left, for example because another popup has already upgraded the item.
    static Task<bool> StartAsync(std::shared_ptr<Shared::Objects::ClubItem> item);

    // Copies the result of a purchase to the player's data. If the player did not own the item before, the object
    // `offered` is added to this data. The item in the reply may be incomplete, so only its level and its effect type
    // are copied.
    static void ApplyPurchase(const Shared::Services::BuyClubItemResponse& reply,
                              const std::shared_ptr<Shared::Objects::ClubItem>& offered);
};
