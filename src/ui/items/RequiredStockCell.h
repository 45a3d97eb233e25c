#pragma once

#include "ui/items/StockIcon.h"

// One of the items that an action costs. The number on the icon is the amount that the player has. The number below the
// icon is the amount that the action costs.
class RequiredStockCell : public Component {
public:
    static constexpr TextAlignment RightOnMidline{1, 0.5f};

    // Also hides the cover.
    void SetData(int id, int requiredAmount, RewardCategory category = RewardCategory::Stock,
                 TextAlignment alignment = RightOnMidline);
    // Shows an empty place, which costs nothing.
    void SetEmpty() { SetEmptyLook(true); }
    void ToggleCover(bool isShow) { _cover->SetActive(isShow); }
    bool IsEnough() const { return _isEnough; }

private:
    void SetEmptyLook(bool isEmpty);

    Wired<StockIcon> _icon{this, "_icon"};
    Wired<Label> _stockText{this, "_stockText"}; // has another colour if the player has too few
    Wired<Label> _requiredText{this, "_requiredText"};
    Wired<Node> _cover{this, "_cover"};
    Wired<Node> _amount{this, "_amount"};
    Wired<Node> _emptyPlace{this, "_emptyPlace"};
    bool _isEnough = false;
    std::optional<Color> _defaultColor;
};
