#pragma once

#include "features/events/slot/SlotAutoSaveData.h"
#include "features/events/slot/SlotAutoView.h"
#include "framework/appbase/QZVPopupContentBase.h"

class StockIcon;

// Shows what an automatic run of the slot machine has brought in total.
class SlotAutoResultPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    // Completes when the popup has opened.
    Task<> ShowAsync(SlotAutoSaveData record);

private:
    void ShowPrizes(const SlotAutoSaveData& record);

    Wired<Node> _content{this, "_content"};
    Wired<SlotAutoView> _view{this, "_view"};
    Wired<Label> _playCountText{this, "_playCountText"};
    Wired<Label> _prevStockAmount{this, "_prevStockAmount"};
    Wired<StockIcon> _stockIconBase{this, "_stockIconBase"};
};
