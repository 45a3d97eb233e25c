#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

class StockNumElement;
struct StockMaster;

// Tells the player that they have too little of a stock. For diamonds, it offers to open the diamond shop, unless the
// player is in a multiplayer room.
class ShortageStockPopup : public QZVPopupContentBase {
public:
    // The task ends when the popup has closed. Returns true when the player wants to go to the shop. The caller must
    // then open it.
    static Task<bool> ShowAsync(const StockMaster* stockMaster, int requiredNum, bool isMultiLiveNow);

private:
    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(const StockMaster* stock, int requiredNum, bool offersShop);

    Wired<Label> _message{this, "_message"};
    Wired<StockNumElement> _required{this, "_required"};
    Wired<StockNumElement> _owned{this, "_owned"};
    PopupAnswer<bool> _answer{this};
};
