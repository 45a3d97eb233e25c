#pragma once

#include "core/OrderedMap.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

// Asks whether the player wants to recover stamina for diamonds. The price depends on how often the player has already
// done this today. The popup does not spend the diamonds.
class VoltageRecoveryDiamondSelectPopup : public QZVPopupContentBase {
public:
    // After the popup has closed, returns how many diamonds to pay, with their stock id as the key. Empty if the player
    // has declined.
    Task<OrderedMap<int, int>> ShowAsync(int recoveryCount, bool isMultiLiveNow);

private:
    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(int thisTime, bool isMultiLiveNow);
    void ShowPrice(int thisTime, int price);
    Task<> BuyAsync(int price, bool isMultiLiveNow);

    Wired<Label> _recoveryAmountText{this, "_recoveryAmountText"};
    Wired<Label> _currentVoltageText{this, "_currentVoltageText"};
    Wired<Label> _afterVoltageText{this, "_afterVoltageText"};
    Wired<Label> _mostVoltageText{this, "_mostVoltageText"};
    Wired<Label> _priceText{this, "_priceText"};
    Wired<Label> _regularPriceText{this, "_regularPriceText"};
    Wired<Node[]> _discountMark{this, "_discountMark"};
    Wired<Node> _remainingCount{this, "_remainingCount"};
    Wired<Label> _remainingCountText{this, "_remainingCountText"};
    Wired<Label> _discountResetTimeText{this, "_discountResetTimeText"};
    Wired<Node> _discountFinishedObj{this, "_discountFinishedObj"};
    PopupAnswer<OrderedMap<int, int>> _answer{this};
};
