#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "framework/popup/elements/BaseElement.h"

struct StockMaster;

// A line in a popup with an item and an amount, for example the required amount or the amount that the player has.
class StockNumElement : public Orvel::Popup::BaseElement {
public:
    Ref<StockNumElement> Render(const StockMaster* master, std::string_view prefix, int num);
    void SetNumTextColor(Color color) { _itemNumText->SetColor(color); }

private:
    Wired<Image> _itemIcon{this, "_itemIcon"};
    Wired<Label> _itemNameText{this, "_itemNameText"};
    Wired<Label> _itemNumText{this, "_itemNumText"};
};
