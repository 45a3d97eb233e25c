#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "framework/popup/elements/BaseElement.h"

struct StockMaster;

// Shows how much of a stock the player has, and how much will be left after spending `consumeNum`.
class ConsumeStockElement : public Orvel::Popup::BaseElement {
public:
    // If `overrideCurrentNum` is set, it replaces the amount that the player has.
    void Render(const StockMaster* master, int consumeNum, std::optional<int> overrideCurrentNum = {});

private:
    Wired<Image> _stockItemIcon{this, "_stockItemIcon"};
    Wired<Label> _currentItemNumText{this, "_currentItemNumText"};
    Wired<Label> _afterItemNumText{this, "_afterItemNumText"};
};
