#pragma once

#include "ui/items/StockIcon.h"

// One of the items that an action costs. Below the icon are two numbers: the amount that the player has, and the amount
// that the action costs.
class RequiredStockCell : public Component {
public:
    static constexpr TextAlignment RightOnMidline{1, 0.5f};

    // Shows an item, and hides the dark cover over the cell. To show the cover, call ToggleCover() afterwards.
    void SetData(int id, int requiredAmount, RewardCategory category = RewardCategory::Stock,
                 TextAlignment alignment = RightOnMidline);
    void SetEmpty() { SetEmptyLook(true); }
    void ToggleCover(bool isShow) { _cover->SetActive(isShow); }
    bool IsEnough() const { return _isEnough; }

private:
    void SetEmptyLook(bool isEmpty);

    Wired<StockIcon> _icon{this, "_icon"};
    Wired<Label> _stockText{this, "_stockText"}; // the amount that the player has; in another colour if it is too low
    Wired<Label> _requiredText{this, "_requiredText"};
    Wired<Node> _cover{this, "_cover"};
    Wired<Node> _amount{this, "_amount"};
    Wired<Node> _emptyPlace{this, "_emptyPlace"};
    bool _isEnough = false;
    std::optional<Color> _defaultColor;
};
