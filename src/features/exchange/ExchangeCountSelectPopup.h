#pragma once

#include "engine/streams/Property.h"
#include "engine/widgets/TextField.h"
#include "features/exchange/ExchangeCountPopupBase.h"
#include "framework/popup/PopupAnswer.h"

class HoldButton;

// Asks how many to exchange, or how many votes to cast.
class ExchangeCountSelectPopup : public ExchangeCountPopupBase {
public:
    // Returns the count, or 0 when the player cancels.
    Task<int> ShowAsync(const ExchangeItemMaster* master, int maxExchangeableCount);

private:
    using ExchangeCountPopupBase::ShowAsync;

    Task<> OpenAsync(const ExchangeItemMaster* master);
    void ListenToCounter();
    void SetCount(std::int64_t count);

    Wired<TextField> _inputField{this, "_inputField"};
    Wired<HoldButton> _addButton{this, "_addButton"};
    Wired<HoldButton> _subButton{this, "_subButton"};

    // The chosen count. It is not stored in a Spinner, because a Spinner uses a float, which cannot represent every
    // whole number above 16 million.
    Property<int> _count{1};
    int _maxCount = 1;
    PopupAnswer<int> _answer{this};
};
