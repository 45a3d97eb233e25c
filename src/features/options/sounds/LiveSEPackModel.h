#pragma once

#include "master/live/LiveSEMaster.h"

// One pack of hit sounds in the list. The screen updates IsOwned, IsNew and IsSelected while the list is open.
struct LiveSEPackModel {
    using Pointer = std::shared_ptr<LiveSEPackModel>;

    const LiveSEPackMaster* Master = nullptr;
    bool IsOwned = false;
    bool IsNew = false;
    bool IsSelected = false;

    int Id() const { return Master->Id; }
    // Null when the tables contain no sale of the pack.
    const LiveSEPackPurchaseMaster* Purchase() const { return Master->PurchaseMaster(); }
    bool IsOnSale() const { return Purchase() && Purchase()->IsValidTerm(); }
    // The sounds of the pack, in the order of their table.
    std::vector<const LiveSEMaster*> Contents() const;

    // The date until which the player can use this pack. Empty if the player does not own the pack, and while the date
    // is far away.
    std::optional<Date> NearEndOfUse() const;
    // The date until which the player can buy the pack. Empty if they cannot buy it, and while the date is far away.
    std::optional<Date> NearEndOfSale() const;
};
