#pragma once

#include "master/live/LiveSEMaster.h"

// One pack of hit sounds as its list shows it. The screen changes the flags in place.
struct LiveSEPackModel {
    using Pointer = std::shared_ptr<LiveSEPackModel>;

    const LiveSEPackMaster* Master = nullptr;
    bool IsOwned = false;
    bool IsNew = false;
    bool IsSelected = false;

    int Id() const { return Master->Id; }
    // Null for a pack that is never sold.
    const LiveSEPackPurchaseMaster* Purchase() const { return Master->PurchaseMaster(); }
    bool IsOnSale() const { return Purchase() && Purchase()->IsValidTerm(); }
    // In the order of the table.
    std::vector<const LiveSEMaster*> Contents() const;

    // The ends that matter to the player, where they are near enough to be told.
    std::optional<Date> NearEndOfUse() const;
    std::optional<Date> NearEndOfSale() const;
};
