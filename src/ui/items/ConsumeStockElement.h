#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "framework/popup/elements/BaseElement.h"

struct StockMaster;

// How much of a stock the player has, and how much will be left.
class ConsumeStockElement : public Orvel::Popup::BaseElement {
public:
    // `overrideCurrentNum` is shown instead of the amount that the player has.
    void Render(const StockMaster* master, int consumeNum, std::optional<int> overrideCurrentNum = {});

private:
    Wired<Image> _stockItemIcon{this, "_stockItemIcon"};
    Wired<Label> _currentItemNumText{this, "_currentItemNumText"};
    Wired<Label> _afterItemNumText{this, "_afterItemNumText"};
};
