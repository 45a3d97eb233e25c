#pragma once

#include "engine/tasks/Task.h"
#include "shared/services/ClubRecords.h"

// Raising a club item by one level. The first level is its purchase.
class ClubItemBuyPopup {
public:
    // Tells what is missing for the next level, or asks and buys. True when the item has risen, also elsewhere: then
    // there is none left to offer.
    static Task<bool> StartAsync(std::shared_ptr<Shared::Objects::ClubItem> item);

    // The item object that was offered becomes the player's own, and stays the only one. It takes what a purchase
    // changes: a server need not tell the rest.
    static void TakeOver(const Shared::Services::BuyClubItemResponse& reply,
                         const std::shared_ptr<Shared::Objects::ClubItem>& offered);
};
