#include "master/items/ExchangeMaster.h"

#include "core/Format.h"
#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "shared/Player.h"
#include "shared/helpers/Collections.h"

static const MasterRegistration<ExchangeMaster> exchangeRegistration;
static const MasterRegistration<ExchangeItemMaster> exchangeItemRegistration;

const RecordTable<ExchangeMaster>& ExchangeMaster::Describe()
{
    static const RecordTable<ExchangeMaster> table{
        "ExchangeMaster",
        {0, "Id", &ExchangeMaster::Id},
        {1, "Name", &ExchangeMaster::Name},
        {2, "IsTabVisible", &ExchangeMaster::IsTabVisible},
        {3, "IsPollingPlace", &ExchangeMaster::IsPollingPlace},
        {4, "CategoryName", &ExchangeMaster::CategoryName},
        {5, "Order", &ExchangeMaster::Order},
        {6, "IsSecret", &ExchangeMaster::IsSecret},
        {7, "SecretName", &ExchangeMaster::SecretName},
        {8, "DeliveryEffectId", &ExchangeMaster::DeliveryEffectId},
        {9, "DeliveryDate", &ExchangeMaster::DeliveryDate},
        {10, "ShowPollingGauge", &ExchangeMaster::ShowPollingGauge},
        {11, "GaugeColorCodes", &ExchangeMaster::GaugeColorCodes},
    };
    return table;
}

const RecordTable<ExchangeItemMaster>& ExchangeItemMaster::Describe()
{
    static const RecordTable<ExchangeItemMaster> table{
        "ExchangeItemMaster",
        {0, "Id", &ExchangeItemMaster::Id},
        {1, "ExchangePrimaryKey", &ExchangeItemMaster::ExchangePrimaryKey, "ExchangeMaster"},
        {2, "RewardCategory", &ExchangeItemMaster::RewardCategory},
        {3, "RewardId", &ExchangeItemMaster::RewardId},
        {4, "RewardAmount", &ExchangeItemMaster::RewardAmount},
        {5, "ExchangeCount", &ExchangeItemMaster::ExchangeCount},
        {6, "ResetType", &ExchangeItemMaster::ResetType},
        {7, "ResetValue", &ExchangeItemMaster::ResetValue},
        {8, "Recommend", &ExchangeItemMaster::Recommend},
        {9, "StartDate", &ExchangeItemMaster::StartDate},
        {10, "EndDate", &ExchangeItemMaster::EndDate},
        {11, "RequiredStockId1", &ExchangeItemMaster::RequiredStockId1},
        {12, "RequiredAmount1", &ExchangeItemMaster::RequiredAmount1},
        {13, "RequiredStockId2", &ExchangeItemMaster::RequiredStockId2},
        {14, "RequiredAmount2", &ExchangeItemMaster::RequiredAmount2},
        {15, "RequiredStockId3", &ExchangeItemMaster::RequiredStockId3},
        {16, "RequiredAmount3", &ExchangeItemMaster::RequiredAmount3},
        {17, "RequiredStockId4", &ExchangeItemMaster::RequiredStockId4},
        {18, "RequiredAmount4", &ExchangeItemMaster::RequiredAmount4},
        {19, "PrerequisiteItems", &ExchangeItemMaster::PrerequisiteItems},
    };
    return table;
}

const ExchangeMaster* ExchangeItemMaster::Exchange() const
{
    return Follow<ExchangeMaster>(ExchangePrimaryKey);
}

std::vector<const ExchangeItemMaster*> ExchangeMaster::GetItems() const
{
    return ExchangeItemMaster::Where([this](const ExchangeItemMaster* item) { return item->ExchangePrimaryKey == Id; });
}

static std::vector<const ExchangeItemMaster*> RequireItems(const ExchangeMaster& shop)
{
    std::vector<const ExchangeItemMaster*> items = shop.GetItems();
    if (items.empty())
        throw MasterNotFoundError(Format("The exchange shop {0} has no period, because it has no items", shop.Id));
    return items;
}

Date ExchangeMaster::StartDate() const
{
    return std::ranges::min(RequireItems(*this), {}, &ExchangeItemMaster::StartDate)->StartDate;
}

Date ExchangeMaster::EndDate() const
{
    return std::ranges::max(RequireItems(*this), {}, &ExchangeItemMaster::EndDate)->EndDate;
}

std::vector<int> ExchangeMaster::GetRequiredStocks() const
{
    std::vector<int> stockIds;
    for (const ExchangeItemMaster* item : GetItems()) {
        if (!item->IsValidTerm())
            continue;
        for (const RequiredStock& cost : item->GetRequiredStocks())
            stockIds.push_back(cost.StockId);
    }
    return Orvel::Extensions::DistinctBy(stockIds, std::identity());
}

std::vector<RequiredStock> ExchangeItemMaster::GetRequiredStocks() const
{
    return WithoutUnusedSlots({
        {RequiredStockId1, RequiredAmount1},
        {RequiredStockId2, RequiredAmount2},
        {RequiredStockId3, RequiredAmount3},
        {RequiredStockId4, RequiredAmount4},
    });
}

Shared::Objects::Reward ExchangeItemMaster::ToReward() const
{
    if (RewardCategory == RewardCategory::Card)
        return Player::GetCardReward(RewardId);
    return {RewardCategory, RewardId, RewardAmount};
}
