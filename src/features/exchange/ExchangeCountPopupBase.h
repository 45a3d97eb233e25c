#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

class ConsumeStockElement;
class ExchangeItemSubView;
struct ExchangeItemMaster;

// What the two popups before an exchange have in common: the offer, who or what a vote is for, a message, and what will
// be left after paying.
class ExchangeCountPopupBase : public QZVPopupContentBase {
protected:
    ExchangeCountPopupBase() = default;

    // The message may name the offer as {0}.
    void ShowOffer(const ExchangeItemMaster* master, CommonTextType message);
    void ShowPrice(const ExchangeItemMaster* master, int count);

private:
    Wired<TextureImage> _candidate{this, "_candidate"};
    Wired<ExchangeItemSubView> _subView{this, "_subView"};
    Wired<Label> _message{this, "_message"};
    Wired<ConsumeStockElement[]> _requiredStocks{this, "_requiredStocks"};
};
