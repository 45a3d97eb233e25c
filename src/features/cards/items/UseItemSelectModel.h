#pragma once

#include "core/OrderedMap.h"
#include "features/cards/items/UseItemModel.h"

// The player's choice of items that raise a value, up to a maximum. Items that are not needed to reach the maximum are
// deselected automatically.
class UseItemSelectModel {
public:
    // Maps the stock ids of items to amounts.
    using Items = OrderedMap<int, int>;

    virtual ~UseItemSelectModel() = default;

    // The items that the player can choose. When the player chooses items, the view must set their UsingNum. It must
    // also call Update() in every frame.
    std::span<UseItemModel> ItemModels() { return _itemModels; }
    // Recalculates the value if the player has changed a UsingNum since the last call.
    void Update();

    // The value that the chosen items lead to, limited to the maximum.
    int CurrentValue() const { return _currentValue.Get(); }
    // By how much the chosen items would exceed the maximum.
    std::int64_t ExcessValue() const;
    // Delivers the current value on subscription, then the value after each recalculation, even when it is the same.
    const Stream<int>& OnRecalculated() const { return _currentValue; }

    virtual void SetRecommendedSelections();
    // Chooses the given number of each item, but not more than the player has. Items that this model does not offer are
    // skipped.
    void Choose(const Items& items);
    // Deselects all items. `initialValue` is the new value to which the items add, for example when the player has
    // chosen another parameter to train. If it is not given, the items add to the same value as before.
    void Reset(std::optional<int> initialValue = {});

    Items GetUsedStocks() const;

protected:
    using Group = std::vector<UseItemModel*>;

    UseItemSelectModel(int initialValue, int maxValue, std::vector<UseItemModel> itemModels);

    Group ItemsWhere(FunctionRef<bool(const UseItemModel&)> condition);
    // TryUseAllItems() selects all items in `models`, and then deselects those that are not needed to reach the
    // maximum. ReduceOverflowItems() only deselects. Both return the value that is reached, which may exceed the
    // maximum.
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

// Lists the items in the given order. The player cannot add an item that would exceed the maximum, but
// SetRecommendedSelections() may choose one.
class StandardUseItemSelectModel : public UseItemSelectModel {
public:
    StandardUseItemSelectModel(int initialValue, int maxValue, const Items& items);
};
