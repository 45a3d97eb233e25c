#pragma once

#include "features/exchange/ExchangeCountPopupBase.h"
#include "framework/popup/PopupAnswer.h"

// Asks the player to confirm an exchange or a vote, and shows its count and price once more.
class ExchangeCountConfirmPopup : public ExchangeCountPopupBase {
public:
    Task<bool> ShowAsync(const ExchangeItemMaster* master, int exchangeCount);

private:
    using ExchangeCountPopupBase::ShowAsync;

    Task<> OpenAsync(const ExchangeItemMaster* master, int exchangeCount);

    Wired<Label> _exchangeNum{this, "_exchangeNum"};
    PopupAnswer<bool> _answer{this};
};
