#pragma once

#include "framework/popup/elements/BaseElement.h"

class StockIcon;

// A row of items with their amounts, for popups.
class StockListElement : public Orvel::Popup::BaseElement {
public:
    // Pairs of stock id and amount. Call it once; it is done when all pictures are in place.
    Task<> SetStocks(std::vector<std::pair<int, int>> stocks);

private:
    Wired<StockIcon> _stockIconBase{this, "_stockIconBase"};
};
