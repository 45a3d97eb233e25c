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

    // What the question puts before the name of the stock: how many diamonds. The amount of anything else stands below.
    static std::string AmountInText(const ::StockMaster* stock, int amount);

    std::string Title;
    std::string Text;
    std::string AttentionText;
    const ::StockMaster* StockMaster;
    int ConsumeNum;       // What one action takes.
    int MaxConsumeNum;    // Above 0 the player chooses how many actions to pay for, with up to this much.
    bool IsFinal = false; // What is not chosen is lost, so the yes warns.
};

// Asks before a stock is spent. The spending itself is the caller's.
class ConsumeStockPopup : public QZVPopupContentBase {
public:
    struct Result {
        bool ok = false;
        int count = 0; // Units, not actions. 0 when the player could choose, but cannot pay for one action.

        bool operator==(const Result&) const = default;
    };

    using QZVPopupContentBase::ShowAsync;

    // Gives the answer when the popup is gone.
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
