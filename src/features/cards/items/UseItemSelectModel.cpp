#include "features/cards/items/UseItemSelectModel.h"

#include "master/items/StockMaster.h"

namespace {

constexpr auto AnyItem = [](const UseItemModel&) { return true; };

std::vector<UseItemModel> StandardModelsOf(const UseItemSelectModel::Items& items)
{
    std::vector<UseItemModel> models;
    for (const auto& [stockId, count] : items)
        models.emplace_back(stockId, count, false);
    return models;
}

} // namespace

UseItemSelectModel::UseItemSelectModel(int initialValue, int maxValue, std::vector<UseItemModel> itemModels)
    : _initialValue(initialValue), _maxValue(maxValue), _itemModels(std::move(itemModels))
{
    Recalculate();
}

void UseItemSelectModel::Update()
{
    if (GetUsedStocks() != _calculatedFor)
        Recalculate();
}

std::int64_t UseItemSelectModel::ExcessValue() const
{
    std::int64_t value = _initialValue;
    for (const UseItemModel& item : _itemModels)
        value += std::int64_t{item.UsingNum} * item.EffectValue;
    return std::max<std::int64_t>(0, value - _maxValue);
}

void UseItemSelectModel::SetRecommendedSelections()
{
    TryUseAllItems(ItemsWhere(AnyItem), _initialValue);
}

void UseItemSelectModel::Choose(const Items& items)
{
    for (UseItemModel& item : _itemModels)
        if (const auto chosen = items.find(item.Master->Id); chosen != items.end())
            item.UsingNum = std::min(chosen->second, item.OwnedNum);
    Recalculate();
}

void UseItemSelectModel::Reset(std::optional<int> initialValue)
{
    _initialValue = initialValue.value_or(_initialValue);
    for (UseItemModel& item : _itemModels)
        item.UsingNum = 0;
    Recalculate();
}

UseItemSelectModel::Items UseItemSelectModel::GetUsedStocks() const
{
    Items used;
    for (const UseItemModel& item : _itemModels)
        if (item.UsingNum > 0)
            used[item.Master->Id] += item.UsingNum;
    return used;
}

UseItemSelectModel::Group UseItemSelectModel::ItemsWhere(FunctionRef<bool(const UseItemModel&)> condition)
{
    Group group;
    for (UseItemModel& item : _itemModels)
        if (condition(item))
            group.push_back(&item);
    return group;
}

std::int64_t UseItemSelectModel::TryUseAllItems(const Group& models, std::int64_t initialValue) const
{
    for (UseItemModel* item : models)
        item->UsingNum = item->OwnedNum;
    return ReduceOverflowItems(models, initialValue);
}

std::int64_t UseItemSelectModel::ReduceOverflowItems(Group models, std::int64_t initialValue) const
{
    std::int64_t value = initialValue;
    for (const UseItemModel* item : models)
        value += std::int64_t{item->UsingNum} * item->EffectValue;

    std::ranges::stable_sort(models, std::greater(), &UseItemModel::EffectValue);
    for (UseItemModel* item : models) {
        for (; item->UsingNum > 0 && value - item->EffectValue >= _maxValue; --item->UsingNum)
            value -= item->EffectValue;
    }
    return value;
}

void UseItemSelectModel::Recalculate()
{
    const auto value =
        static_cast<int>(std::min<std::int64_t>(_maxValue, ReduceOverflowItems(ItemsWhere(AnyItem), _initialValue)));
    for (UseItemModel& item : _itemModels)
        item.CalculateMaxUsableNum(_maxValue - value);
    _calculatedFor = GetUsedStocks();
    value == CurrentValue() ? _currentValue.Notify() : _currentValue.Set(value);
}

StandardUseItemSelectModel::StandardUseItemSelectModel(int initialValue, int maxValue, const Items& items)
    : UseItemSelectModel(initialValue, maxValue, StandardModelsOf(items))
{
}
