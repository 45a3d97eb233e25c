#pragma once

#include "core/OrderedSet.h"
#include "framework/savedata/SaveData.h"

// The products of the diamond shop that the player has looked at.
struct DiamondShopSaveData : Orvel::SaveData::SaveData<DiamondShopSaveData> {
    OrderedSet<int> CheckedPurchaseIDs;

    // Whether any of these products is new to the player. Without an argument, checks all products that the latest home
    // data has listed.
    bool HasNewProductItem(const std::vector<int>& ids) const;
    bool HasNewProductItem() const;

    // Marks the products as seen, and saves.
    void MarkAsRead(const std::vector<int>& ids);

    // Stores which products are on sale now, for HasNewProductItem(). Called whenever home data arrives.
    static void UpdatePurchaseIDs(std::vector<int> ids);

    static const RecordTable<DiamondShopSaveData>& Describe();
};
