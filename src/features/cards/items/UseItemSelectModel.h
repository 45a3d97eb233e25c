#pragma once

#include "core/OrderedMap.h"
#include "features/cards/items/UseItemModel.h"

// How many of which items are to be spent on a value that has a cap. What would be spent in vain is taken back.
class UseItemSelectModel {
public:
    // The amounts that the player has, by stock id.
    using Items = OrderedMap<int, int>;

    virtual ~UseItemSelectModel() = default;

    // Whoever shows them writes their UsingNum, and calls Update in every frame.
    std::span<UseItemModel> ItemModels() { return _itemModels; }
    // Recalculates, once, if any count has changed since the last time.
    void Update();

    // With the chosen items, and no more than the cap.
    int CurrentValue() const { return _currentValue.Get(); }
    // By how much they go beyond it.
    std::int64_t ExcessValue() const;
    // The present value, then that of each recalculation, also if it is the same.
    const Stream<int>& OnRecalculated() const { return _currentValue; }

    virtual void SetRecommendedSelections();
    // Of each no more than there are. Those that are not on offer are left out.
    void Choose(const Items& items);
    // Chooses nothing, from that value on if one is given.
    void Reset(std::optional<int> initialValue = {});

    Items GetUsedStocks() const;

protected:
    using Group = std::vector<UseItemModel*>;

    UseItemSelectModel(int initialValue, int maxValue, std::vector<UseItemModel> itemModels);

    Group ItemsWhere(FunctionRef<bool(const UseItemModel&)> condition);
    // Both give the value that is reached, which may lie beyond the cap.
    std::int64_t TryUseAllItems(const Group& models, std::int64_t initialValue) const;
    std::int64_t ReduceOverflowItems(Group models, std::int64_t initialValue) const;

    int _initialValue;
    int _maxValue;

private:
    void Recalculate();

    std::vector<UseItemModel> _itemModels;
    Property<int> _currentValue;
    Items _calculatedFor;
};

// The items in the order given. None may go beyond the cap by the player's choice.
class StandardUseItemSelectModel : public UseItemSelectModel {
public:
    StandardUseItemSelectModel(int initialValue, int maxValue, const Items& items);
};
