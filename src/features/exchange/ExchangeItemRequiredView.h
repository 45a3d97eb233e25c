#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"

// A price: what is paid with, and how much. Its colour tells when the player has too little.
class ExchangeItemRequiredView : public Component {
public:
    void Render(int stockId, int amount);

private:
    Wired<Image> _stockIcon{this, "_stockIcon"};
    Wired<Label> _text{this, "_text"};
    // For what only paid diamonds buy.
    Wired<Node> _objPaid{this, "_objPaid", Optional};
};
