#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/Club.h"

// Raising a club item by one level. The first level is its purchase.
class ClubItemBuyPopup {
public:
    // Only for an item that has a next level. Tells what is missing for it, or asks and buys; true when it was raised.
    static Task<bool> StartAsync(std::shared_ptr<Shared::Objects::ClubItem> item);
};
