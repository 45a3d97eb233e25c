#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

class SlotRewardListPopupPanel;

// What the machine gives: jackpots, wins and misses. The prizes of chance time are the same ones, and not listed again.
class SlotRewardListPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Wired<SlotRewardListPopupPanel[]> _panels{this, "_panels"}; // jackpots, wins, misses
};
