#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"

struct StockMaster;

class StockItemAmountChangeView : public Component {
public:
    void Render(const StockMaster* master, int beforeValue, int afterValue);

private:
    Wired<Image> _stockItemIcon{this, "_stockItemIcon"};
    Wired<Label> _before{this, "_before"};
    Wired<Label> _after{this, "_after"};
};
