#pragma once

#include "ui/items/StockIcon.h"

// One thing that an action costs: the icon tells how many the player has, the line below how many it takes.
class RequiredStockCell : public Component {
public:
    static constexpr TextAlignment RightOnMidline{1, 0.5f};

    // Also takes the cover off.
    void SetData(int id, int requiredAmount, RewardCategory category = RewardCategory::Stock,
                 TextAlignment alignment = RightOnMidline);
    // A place for which there is nothing to pay.
    void SetEmpty() { ShowWhetherEmpty(true); }
    void ToggleCover(bool isShow) { _cover->SetActive(isShow); }
    bool IsEnough() const { return _isEnough; }

private:
    void ShowWhetherEmpty(bool isEmpty);

    Wired<StockIcon> _icon{this, "_icon"};
    Wired<Label> _stockText{this, "_stockText"}; // Its colour tells of a shortage.
    Wired<Label> _requiredText{this, "_requiredText"};
    Wired<Node> _cover{this, "_cover"};
    Wired<Node> _amount{this, "_amount"};
    Wired<Node> _emptyPlace{this, "_emptyPlace"};
    bool _isEnough = false;
    std::optional<Color> _defaultColor;
};
