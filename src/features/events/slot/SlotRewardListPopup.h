#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

class SlotRewardListPopupPanel;

// Lists the prizes of the slot machine: jackpots, wins and misses. The table has further rows with the same prizes,
// which apply only in chance time. These rows are left out.
class SlotRewardListPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Wired<SlotRewardListPopupPanel[]> _panels{this, "_panels"}; // jackpots, wins, misses
};
