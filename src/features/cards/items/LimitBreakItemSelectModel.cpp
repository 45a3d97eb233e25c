#include "features/cards/items/LimitBreakItemSelectModel.h"

#include "master/items/StockMaster.h"

namespace {

std::vector<UseItemModel> LimitBreakModelsOf(const UseItemSelectModel::Items& items)
{
    std::vector<UseItemModel> models;
    for (const auto& [stockId, count] : items)
        models.push_back(UseItemModel::ForLimitBreak(stockId, count));
    std::ranges::stable_sort(models, std::greater(), [](const UseItemModel& item) {
        const int priority = item.Master->Rarity >= 1 ? 2 : item.Master->BuffCharacterId >= 1 ? 1 : 0;
        return std::pair(priority, item.EffectValue);
    });
    return models;
}

} // namespace

LimitBreakItemSelectModel::LimitBreakItemSelectModel(int neededNum, const Items& items)
    : UseItemSelectModel(0, neededNum, LimitBreakModelsOf(items))
{
}

void LimitBreakItemSelectModel::SetRecommendedSelections()
{
    int remaining = _maxValue;
    for (UseItemModel& item : ItemModels()) {
        item.UsingNum = item.EffectValue > 0 ? std::min(item.OwnedNum, remaining / item.EffectValue) : 0;
        remaining -= item.UsingNum * item.EffectValue;
    }
}
