#pragma once

#include "engine/text/Label.h"
#include "framework/ui/Spinner.h"
#include "ui/pools/ReusableList.h"

class NotFoundMessage;
class StockIcon;
class UseItemModel;
class UseItemSelectModel;

// One item on offer, with the spinner that says how many are to be used.
class UseItemView : public Component {
public:
    // The model has to last as long as the row shows it.
    void Initialize(UseItemModel& model);
    void UpdateView();

protected:
    void OnWake() override;

private:
    Wired<StockIcon> _icon{this, "_icon"};
    Wired<Label> _itemName{this, "_itemName"};
    Wired<Label> _effect{this, "_effect"};
    Wired<Orvel::UI::Spinner> _spinner{this, "_spinner"};
    Wired<Node> _emphasisImage{this, "_emphasisImage"}; // For an item that is made for the card.
    UseItemModel* _model = nullptr;
};

// The rows of a selection, bound to it both ways.
class UseItemSelectView : public ReusableList<UseItemView> {
public:
    void Show(std::shared_ptr<UseItemSelectModel> model);
    // Stands in the place of the rows. Empty hides it.
    void SetNotFoundMessage(std::string_view message);

protected:
    void Update() override;

private:
    Wired<NotFoundMessage> _notFoundMessage{this, "_notFoundMessage"};
    std::shared_ptr<UseItemSelectModel> _model;
    Subscription _recalculation;
};
