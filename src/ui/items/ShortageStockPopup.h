#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

class StockNumElement;
struct StockMaster;

// Tells the player that they have too little of something. For diamonds, it offers to go to the diamond shop, if that
// can be opened from here.
class ShortageStockPopup : public QZVPopupContentBase {
public:
    // The task is done when the popup has closed. It returns true when the player wants to go to the shop, which the
    // caller then opens.
    static Task<bool> ShowAsync(const StockMaster* stockMaster, int requiredNum, bool isMultiLiveNow);

private:
    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(const StockMaster* stock, int requiredNum, bool offersShop);

    Wired<Label> _message{this, "_message"};
    Wired<StockNumElement> _required{this, "_required"};
    Wired<StockNumElement> _owned{this, "_owned"};
    PopupAnswer<bool> _answer{this};
};
