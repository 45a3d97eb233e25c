#pragma once

// Special buttons for the bottom of a popup. The layout of each class defines what the button looks like.

#include "framework/popup/elements/ButtonElement.h"

namespace Engine {
class Label;
}

class PrimaryButtonElement : public Orvel::Popup::ButtonElement {};

// For actions that quit, give up or overwrite something.
class DangerButtonElement : public Orvel::Popup::ButtonElement {};

// Leads to the place where the live pass is sold.
class LivePassButtonElement : public Orvel::Popup::ButtonElement {};

// For a purchase. Shows what it costs.
class BuyButtonElement : public Orvel::Popup::ButtonElement {
public:
    Ref<Image> StockImage() const { return _stockImage; }
    void SetStockCount(int count);

private:
    Wired<Image> _stockImage{this, "_stockImage"};
    Wired<Label> _stockCountText{this, "_stockCountText"};
};
