#include "features/shop/DiamondShopSaveData.h"

#include "app/home/HomeNews.h"
#include "core/RecordTable.h"
#include "framework/PerLogin.h"
#include "shared/services/HomeRecords.h"

namespace {

PerLogin<std::vector<int>> purchaseIds;

const HomeNews newProducts(HomeButton::DiamondShop, [] { return DiamondShopSaveData::Load().HasNewProductItem(); });
const HomeNews products(HomeOrder::Silent, [](const Shared::Services::HomeDataResponse& news, HomeNews::Notices&) {
    DiamondShopSaveData::UpdatePurchaseIDs(news.PurchaseIds);
});

} // namespace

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
