#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

struct StockMaster;

// Tells the player how much of something they lack. For diamonds it offers their shop, where that can be visited.
class ShortageStockPopup : public QZVPopupContentBase {
public:
    // Done when it has closed. True when the player wants to go to the shop, which the caller then opens.
    static Task<bool> ShowAsync(const StockMaster* stockMaster, int requiredNum, bool isMultiLiveNow);

private:
    using QZVPopupContentBase::ShowAsync;

    Task<bool> AskAsync(const StockMaster* stock, int requiredNum, bool offersShop);

    Wired<Label> _message{this, "_message"};
    Wired<Label> _requiredName{this, "_requiredName"};
    Wired<Label> _requiredNum{this, "_requiredNum"};
    Wired<Label> _ownedName{this, "_ownedName"};
    Wired<Label> _ownedNum{this, "_ownedNum"};
};
