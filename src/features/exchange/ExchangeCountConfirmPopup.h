#pragma once

#include "features/exchange/ExchangeCountPopupBase.h"
#include "framework/popup/PopupAnswer.h"

// The last look at count and price.
class ExchangeCountConfirmPopup : public ExchangeCountPopupBase {
public:
    // Gives whether the player agrees.
    Task<bool> ShowAsync(const ExchangeItemMaster* master, int exchangeCount);

private:
    using ExchangeCountPopupBase::ShowAsync;

    Task<> OpenAsync(const ExchangeItemMaster* master, int exchangeCount);

    Wired<Label> _exchangeNum{this, "_exchangeNum"};
    PopupAnswer<bool> _answer{this};
};
