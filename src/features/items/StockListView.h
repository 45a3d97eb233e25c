#pragma once

#include "framework/list/VerticalGridListManager.h"
#include "ui/items/StockIcon.h"

struct StockMaster;

class StockListCell : public ListItemViewBase<const StockMaster*> {
public:
    void UpdateData(const StockMaster* const& stock) override;

private:
    Wired<StockIcon> _stockIcon{this, "_stockIcon"};
    Wired<Label> _name{this, "_name"};
    Subscription _amount;
};

class StockListView : public VerticalGridListManager<StockListCell, const StockMaster*> {};
