#include "features/cards/items/UpgradeItemSelectModel.h"

namespace {

std::vector<UseItemModel> UpgradeModelsOf(const UseItemSelectModel::Items& items, const CardMaster* card,
                                          int multiplier)
{
    std::vector<UseItemModel> models;
    for (const auto& [stockId, count] : items)
        models.push_back(UseItemModel::ForUpgrade(stockId, count, card, multiplier));
    std::ranges::stable_sort(models, {},
                             [](const UseItemModel& item) { return std::pair(item.Type, item.EffectValue); });
    return models;
}

} // namespace

UpgradeItemSelectModel::UpgradeItemSelectModel(int initialValue, int maxValue, const Items& items,
                                               const CardMaster* upgradeCard, int buffMultiplier)
    : UseItemSelectModel(initialValue, maxValue, UpgradeModelsOf(items, upgradeCard, buffMultiplier))
{
}

void UpgradeItemSelectModel::SetRecommendedSelections()
{
    using enum UpgradeItemType;
    for (UseItemModel& item : ItemModels())
        item.UsingNum = 0;
    std::int64_t value = _initialValue;
    for (const UpgradeItemType type : {SameRarity, SameCharacter, Normal})
        value = TryUseAllItems(ItemsWhere([type](const UseItemModel& item) { return item.Type == type; }), value);
}
