#pragma once

// Special buttons for the bottom of a popup. Each class has its own layout.

#include "framework/popup/elements/ButtonElement.h"

namespace Engine {
class Label;
}

class PrimaryButtonElement : public Orvel::Popup::ButtonElement {};

// A button for actions that need care, such as quitting, overwriting something or making a final choice.
class DangerButtonElement : public Orvel::Popup::ButtonElement {};

// A button that opens the shop for the live pass.
class LivePassButtonElement : public Orvel::Popup::ButtonElement {};

// A button for a purchase, with the price.
class BuyButtonElement : public Orvel::Popup::ButtonElement {
public:
    Ref<Image> StockImage() const { return _stockImage; }
    void SetStockCount(int count);

private:
    Wired<Image> _stockImage{this, "_stockImage"};
    Wired<Label> _stockCountText{this, "_stockCountText"};
};
