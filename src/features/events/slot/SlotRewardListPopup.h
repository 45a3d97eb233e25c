#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

class SlotRewardListPopupPanel;

// Lists the prizes of the slot machine: jackpots, wins and misses. The prizes of chance time are left out, because they
// are the same.
class SlotRewardListPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Wired<SlotRewardListPopupPanel[]> _panels{this, "_panels"}; // jackpots, wins, misses
};
