#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

class ConsumeStockElement;
class TextWithAttentionElement;
struct StockMaster;

namespace Orvel::UI {
class Spinner;
}

// What a ConsumeStockPopup asks.
struct ConsumeStockPopupModel {
    ConsumeStockPopupModel(std::string text, const ::StockMaster* master, int consumeNum, PopupText title = "確認",
                           std::string attentionText = {}, int maxConsumeNum = 0);

    // Returns the amount for the text of the question, where it stands before the name of the stock. Only diamonds have
    // it there. For other stocks it is empty, and only the line below the question tells the amount.
    static std::string AmountInText(const ::StockMaster* stock, int amount);

    std::string Title;
    std::string Text;
    std::string AttentionText;
    const ::StockMaster* StockMaster;
    int ConsumeNum;       // the amount that one action costs
    int MaxConsumeNum;    // if above 0, the player chooses how many actions to pay for, up to this amount
    bool IsFinal = false; // if true, the OK button warns that what the player has not chosen is lost
};

// Asks the player before a stock is spent. The caller does the spending itself.
class ConsumeStockPopup : public QZVPopupContentBase {
public:
    struct Result {
        bool ok = false;
        // The amount of the stock, not the number of actions. It is 0 when the player could choose, but cannot pay for
        // even one action.
        int count = 0;

        bool operator==(const Result&) const = default;
    };

    using QZVPopupContentBase::ShowAsync;

    // Returns the answer after the popup has closed.
    Task<Result> ShowAsync(ConsumeStockPopupModel model, CommonTextType cancelButtonText = CommonTextType::Cancel,
                           std::string okButtonText = "OK");

private:
    Task<> OpenAsync(ConsumeStockPopupModel model, CommonTextType cancelButtonText, std::string okButtonText);
    void OfferChoice(const ConsumeStockPopupModel& model);
    void SetCount(const StockMaster* stock, int count);

    Wired<TextWithAttentionElement> _textDescription{this, "_textDescription"};
    Wired<Orvel::UI::Spinner> _spinner{this, "_spinner"};
    Wired<ConsumeStockElement> _consumeStockElement{this, "_consumeStockElement"};
    int _count = 0;
    PopupAnswer<Result> _answer{this};
};
