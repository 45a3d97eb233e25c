#pragma once

#include "features/events/slot/SlotAutoSaveData.h"
#include "features/events/slot/SlotAutoView.h"
#include "framework/appbase/QZVPopupContentBase.h"

class StockIcon;

// The sum of a run in which the machine has played by itself.
class SlotAutoResultPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    // Done when it has opened.
    Task<> ShowAsync(SlotAutoSaveData record);

private:
    void ShowPrizes(const SlotAutoSaveData& record);

    Wired<Node> _content{this, "_content"};
    Wired<SlotAutoView> _view{this, "_view"};
    Wired<Label> _playCountText{this, "_playCountText"};
    Wired<Label> _prevStockAmount{this, "_prevStockAmount"};
    Wired<StockIcon> _stockIconBase{this, "_stockIconBase"};
};
