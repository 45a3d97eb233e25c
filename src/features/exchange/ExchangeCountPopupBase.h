#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

class ConsumeStockElement;
class ExchangeItemSubView;
struct ExchangeItemMaster;

// The base of the two popups that come before an exchange: one asks for the count, the other for a confirmation. Both
// show the offer, a message, and what the player will have left after paying. In a vote, they also show the picture of
// the candidate.
class ExchangeCountPopupBase : public QZVPopupContentBase {
protected:
    ExchangeCountPopupBase() = default;

    // In the message, {0} is replaced by the name of the offer.
    void ShowOffer(const ExchangeItemMaster* master, CommonTextType message);
    void ShowPrice(const ExchangeItemMaster* master, int count);

private:
    Wired<TextureImage> _candidate{this, "_candidate"};
    Wired<ExchangeItemSubView> _subView{this, "_subView"};
    Wired<Label> _message{this, "_message"};
    Wired<ConsumeStockElement[]> _requiredStocks{this, "_requiredStocks"};
};
