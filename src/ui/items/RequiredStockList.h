#pragma once

#include "framework/popup/elements/BaseElement.h"
#include "ui/items/RequiredStockCell.h"
#include "ui/pools/ReusableList.h"

// All items that an action costs, side by side.
class RequiredStockList : public ReusableList<RequiredStockCell> {
public:
    // Adds a cell without an item.
    Ref<RequiredStockCell> Add();
    Ref<RequiredStockCell> Add(int stockId, int requiredAmount, RewardCategory category = RewardCategory::Stock);
};

class RequiredStockListElement : public Orvel::Popup::BaseElement {
public:
    Ref<RequiredStockList> List() const { return _list; }

private:
    Wired<RequiredStockList> _list{this, "_list"};
};
