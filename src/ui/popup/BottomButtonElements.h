#pragma once

// The kinds of button for the bottom of a popup, besides the plain one. Their looks lie in their layouts.

#include "framework/popup/elements/ButtonElement.h"

namespace Engine {
class Label;
}

class PrimaryButtonElement : public Orvel::Popup::ButtonElement {};

// Quits, gives up or overwrites.
class DangerButtonElement : public Orvel::Popup::ButtonElement {};

// Leads to where the live pass is sold.
class LivePassButtonElement : public Orvel::Popup::ButtonElement {};

// Shows what a purchase costs.
class BuyButtonElement : public Orvel::Popup::ButtonElement {
public:
    Ref<Image> StockImage() const { return _stockImage; }
    void SetStockCount(int count);

private:
    Wired<Image> _stockImage{this, "_stockImage"};
    Wired<Label> _stockCountText{this, "_stockCountText"};
};
