#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"

// One part of a price: the icon of the stock to pay with, and the amount. The amount changes its colour when the player
// has too little.
class ExchangeItemRequiredView : public Component {
public:
    void Render(int stockId, int amount);

private:
    Wired<Image> _stockIcon{this, "_stockIcon"};
    Wired<Label> _text{this, "_text"};
    // Marks a price that must be paid in diamonds bought with money.
    Wired<Node> _objPaid{this, "_objPaid", Optional};
};
