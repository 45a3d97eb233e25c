#include "features/exchange/ExchangeShopListSaveData.h"

#include "app/home/HomeNews.h"
#include "core/RecordTable.h"
#include "master/items/ExchangeMaster.h"
#include "shared/helpers/DateTimeHelper.h"

static const HomeNews newShops(HomeButton::ExchangeShop,
                               [] { return ExchangeShopListSaveData::Load().AnyUnchecked(); });

std::vector<const ExchangeMaster*> ExchangeShopListSaveData::ListedShops()
{
    // This shop is not listed. It can be opened only by a link or from an event.
    constexpr int UnlistedShopId = 5;

    auto shops = ExchangeMaster::Where([now = DateTimeHelper::Now()](const ExchangeMaster* shop) {
        return shop->Id != UnlistedShopId && shop->StartDate() <= now && now <= shop->EndDate();
    });
    std::ranges::stable_sort(shops, {}, &ExchangeMaster::Order);
    return shops;
}

std::vector<int> ExchangeShopListSaveData::ValidIds() const
{
    std::vector<int> ids;
    for (const ExchangeMaster* shop : ListedShops())
        ids.push_back(shop->Id);
    return ids;
}

const RecordTable<ExchangeShopListSaveData>& ExchangeShopListSaveData::Describe()
{
    static const RecordTable<ExchangeShopListSaveData> table{"ExchangeShopListSaveData", BaseRecord<CheckedIdList>()};
    return table;
}
