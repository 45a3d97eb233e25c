#pragma once

#include "framework/popup/elements/BaseElement.h"

class StockIcon;

// A row of items with their amounts, for popups.
class StockListElement : public Orvel::Popup::BaseElement {
public:
    // `stocks` are pairs of stock id and amount. Call it only once. The task ends when all pictures are shown.
    Task<> SetStocks(std::vector<std::pair<int, int>> stocks);

private:
    Wired<StockIcon> _stockIconBase{this, "_stockIconBase"};
};
