#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

class ConsumeStockElement;
class TextWithAttentionElement;
struct StockMaster;

namespace Orvel::UI {
class Spinner;
}

// The content of a ConsumeStockPopup.
struct ConsumeStockPopupModel {
    ConsumeStockPopupModel(std::string text, const ::StockMaster* master, int consumeNum, PopupText title = "確認",
                           std::string attentionText = {}, int maxConsumeNum = 0);

    // Returns the amount of diamonds for the text of the question, where it is written before the word for diamonds.
    // For other stocks this is empty, and the amount is only shown below the question.
    static std::string AmountInText(const ::StockMaster* stock, int amount);

    std::string Title;
    std::string Text;
    std::string AttentionText;
    const ::StockMaster* StockMaster;
    int ConsumeNum;       // the price of one action
    int MaxConsumeNum;    // if above 0, the player can pay for several actions at once, up to this amount
    bool IsFinal = false; // if true, the OK button warns that everything the player has not chosen is lost
};

// Asks the player whether to spend a stock. This class does not spend it. That is up to the caller.
class ConsumeStockPopup : public QZVPopupContentBase {
public:
    struct Result {
        bool ok = false;
        // The amount to spend, not the number of actions. When the player can choose the amount, this is 0 if the stock
        // is too small for a single action.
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
