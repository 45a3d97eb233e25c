#pragma once

#include "engine/text/Label.h"
#include "framework/ui/Spinner.h"
#include "ui/pools/ReusableList.h"

class NotFoundMessage;
class StockIcon;
class UseItemModel;
class UseItemSelectModel;

// The row of one item, with a spinner that sets how many the player wants to use.
class UseItemView : public Component {
public:
    // The model must exist as long as the row shows it.
    void Initialize(UseItemModel& model);
    void UpdateView();

protected:
    void OnWake() override;

private:
    Wired<StockIcon> _icon{this, "_icon"};
    Wired<Label> _itemName{this, "_itemName"};
    Wired<Label> _effect{this, "_effect"};
    Wired<Orvel::UI::Spinner> _spinner{this, "_spinner"};
    Wired<Node> _emphasisImage{this, "_emphasisImage"}; // shown if the item is made for the card's rarity or character
    UseItemModel* _model = nullptr;
};

// Shows a row for each item of a UseItemSelectModel. The rows change the model, and follow its changes.
class UseItemSelectView : public ReusableList<UseItemView> {
public:
    void Show(std::shared_ptr<UseItemSelectModel> model);
    // Shows this message in the place where the rows usually are. If the text is empty, the message is hidden.
    void SetNotFoundMessage(std::string_view message);

protected:
    void Update() override;

private:
    Wired<NotFoundMessage> _notFoundMessage{this, "_notFoundMessage"};
    std::shared_ptr<UseItemSelectModel> _model;
    Subscription _recalculation;
};
