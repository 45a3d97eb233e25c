#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

class StockNumElement;
struct StockMaster;

// Tells the player how much of something they lack. For diamonds it offers their shop, where that can be visited.
class ShortageStockPopup : public QZVPopupContentBase {
public:
    // Done when it has closed. True when the player wants to go to the shop, which the caller then opens.
    static Task<bool> ShowAsync(const StockMaster* stockMaster, int requiredNum, bool isMultiLiveNow);

private:
    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(const StockMaster* stock, int requiredNum, bool offersShop);

    Wired<Label> _message{this, "_message"};
    Wired<StockNumElement> _required{this, "_required"};
    Wired<StockNumElement> _owned{this, "_owned"};
    PopupAnswer<bool> _answer{this};
};
