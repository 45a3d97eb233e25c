#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class EventStockSelectCell;
struct StockMaster;

namespace Engine {
class Label;
}

// Offers the price of a play once, twice, four times and so on. A choice is stored at once, also one that is too dear.
class EventStockSelectPopup : public QZVPopupContentBase {
public:
    // Done when it has closed.
    Task<> ShowAsync(const StockMaster* stock, int price);

private:
    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(const StockMaster* stock, int price);
    void ShowChoice(int owned, int price);

    Wired<EventStockSelectCell[]> _cells{this, "_cells"};
    Wired<TextureImage[]> _images{this, "_images"};
    Wired<Label> _beforeNum{this, "_beforeNum"};
    Wired<Label> _afterNum{this, "_afterNum"};
};
