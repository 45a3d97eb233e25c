#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

class ConsumeStockElement;
class TextWithAttentionElement;
struct StockMaster;

namespace Orvel::UI {
class Spinner;
}

struct ConsumeStockPopupModel {
    ConsumeStockPopupModel(std::string text, const ::StockMaster* master, int consumeNum, PopupText title = "確認",
                           std::string attentionText = {}, int maxConsumeNum = 0);

    // Returns what stands before the stock's name in the question of the popup. For diamonds, this is the amount, such
    // as "300". For all other stocks it is an empty text.
    static std::string AmountInText(const ::StockMaster* stock, int amount);

    std::string Title;
    std::string Text;
    std::string AttentionText;
    const ::StockMaster* StockMaster;
    int ConsumeNum;       // the price of one action
    int MaxConsumeNum;    // if above 0, the player can pay for several actions at once; this is the highest total price
    bool IsFinal = false; // if true, the OK button looks like a warning, because the choice cannot be changed later
};

// Asks the player whether to spend a stock. The caller then has to spend it.
class ConsumeStockPopup : public QZVPopupContentBase {
public:
    struct Result {
        bool ok = false;
        // The total price, such as 6 for two actions that cost 3 each. If the player can choose the number of actions
        // but cannot pay for a single one, this is 0.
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
