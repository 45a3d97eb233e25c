#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "ui/pools/ReusableList.h"

// An item's small icon, and how much of it the player can spend.
class StockItemOneLineViewCell : public Component {
public:
    void Render(int stockId, bool showAmount);

private:
    Wired<TextureImage> _icon{this, "_icon"};
    Wired<Label> _amount{this, "_amount"};
    // Whether the numbers of free and of paid diamonds are shown beside the total.
    Setting<bool> _showDetail{this, "_showDetail", false};
};

// A row of item icons. Shops use it to show which items they accept as payment.
class StockItemOneLineView : public ReusableList<StockItemOneLineViewCell> {
public:
    void Render(const std::vector<int>& stockIds, bool showAmount);
};
