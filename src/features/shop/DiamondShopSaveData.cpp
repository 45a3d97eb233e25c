#include "features/shop/DiamondShopSaveData.h"

#include "core/RecordTable.h"
#include "framework/PerLogin.h"

static PerLogin<std::vector<int>> purchaseIds;

const RecordTable<DiamondShopSaveData>& DiamondShopSaveData::Describe()
{
    static const RecordTable<DiamondShopSaveData> table{
        "DiamondShopSaveData",
        {"_consumablePurchaseIDs", &DiamondShopSaveData::CheckedPurchaseIDs},
    };
    return table;
}

bool DiamondShopSaveData::HasNewProductItem(const std::vector<int>& ids) const
{
    return !std::ranges::all_of(ids, [this](int id) { return CheckedPurchaseIDs.contains(id); });
}

bool DiamondShopSaveData::HasNewProductItem() const
{
    return HasNewProductItem(*purchaseIds);
}

void DiamondShopSaveData::MarkAsRead(const std::vector<int>& ids)
{
    for (const int id : ids)
        CheckedPurchaseIDs.insert(id);
    Save();
}

void DiamondShopSaveData::UpdatePurchaseIDs(std::vector<int> ids)
{
    *purchaseIds = std::move(ids);
}
