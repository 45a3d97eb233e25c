#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class RandomStockListView;
struct StockMaster;

// Lists what the player can get from a random item, and how likely each result is.
class RandomStockListPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Completes when the popup is open.
    Task<> ShowAsync(const StockMaster* stock);

private:
    Wired<RandomStockListView> _itemList{this, "_itemList"};
};
