#pragma once

#include "engine/text/Label.h"
#include "shared/logic/ExchangeItemModel.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class ExchangeItemRequiredView;
class ExchangeItemSubView;

// The cell of an offer: what the player gets, the price, how many are left, and the button that starts the exchange.
class ExchangeItemView : public SelectableListItemViewBase<ExchangeItemModel> {
public:
    void UpdateData(const ExchangeItemModel& model) override;

private:
    void ShowLimit(const ExchangeItemModel& model);

    Wired<ExchangeItemSubView> _subView{this, "_subView"};
    // Each of these two labels shares its parent node with a caption or an icon. So the parent node is shown and
    // hidden, not the label.
    Wired<Label> _remainingNum{this, "_remainingNum"};
    Wired<Label> _resetDate{this, "_resetDate"};
    Wired<ExchangeItemRequiredView[]> _requiredStocks{this, "_requiredStocks"};
    Wired<Node> _soldOutBadge{this, "_soldOutBadge"};
    Wired<Node> _recommendedBadge{this, "_recommendedBadge"};
    Wired<Button> _exchangeButton{this, "_exchangeButton"};
    Wired<Label> _buttonText{this, "_buttonText"};
    Wired<Node> _cover{this, "_cover"};
};

class ExchangeItemListView : public SelectableVerticalGridListManager<ExchangeItemView, ExchangeItemModel> {};
