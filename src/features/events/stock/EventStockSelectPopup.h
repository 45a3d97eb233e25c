#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class EventStockSelectCell;
struct StockMaster;

namespace Engine {
class Label;
}

// Lets the player choose to pay the price of a play once, twice, four times and so on. The choice is saved at once,
// even if the player cannot pay that much now.
class EventStockSelectPopup : public QZVPopupContentBase {
public:
    // Completes when the popup has closed.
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
