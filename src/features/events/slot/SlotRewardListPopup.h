#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

class SlotRewardListPopupPanel;

// Lists the prizes of the slot machine: jackpots, wins and misses. Chance time has no prizes of its own, so its rows in
// the table are left out.
class SlotRewardListPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Wired<SlotRewardListPopupPanel[]> _panels{this, "_panels"}; // jackpots, wins, misses
};
