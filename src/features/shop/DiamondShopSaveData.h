#pragma once

#include "core/OrderedSet.h"
#include "framework/savedata/SaveData.h"

// The products of the diamond shop that the player has looked at.
struct DiamondShopSaveData : Orvel::SaveData::SaveData<DiamondShopSaveData> {
    OrderedSet<int> CheckedPurchaseIDs;

    // Whether one is new among these; without an argument, among all that the home data last listed.
    bool HasNewProductItem(const std::vector<int>& ids) const;
    bool HasNewProductItem() const;

    // Saves.
    void MarkAsRead(const std::vector<int>& ids);

    // The home screen's, with every home data.
    static void UpdatePurchaseIDs(std::vector<int> ids);

    static const RecordTable<DiamondShopSaveData>& Describe();
};
