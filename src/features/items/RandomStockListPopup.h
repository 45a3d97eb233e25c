#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class RandomStockListView;
struct StockMaster;

// Lists what a random item may turn out to be, and how likely each is.
class RandomStockListPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when it has opened.
    Task<> ShowAsync(const StockMaster* stock);

private:
    Wired<RandomStockListView> _itemList{this, "_itemList"};
};
