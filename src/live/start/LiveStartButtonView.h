#pragma once

namespace Engine {
class Label;
}

// What the start button shows: the stamina that a start costs, and how many times the rewards it brings.
class LiveStartButtonView : public Component {
public:
    // `requestUseCount` is the stamina that the player has chosen to spend. `useCount` is what a start would spend, see
    // VoltageMultiplierSelectButtonView::UseCount().
    void SetNormal(int useCount, int requestUseCount, bool isShortage);
    // In a battle, one share of the rewards is free. `useCount` is the stamina that is spent on further shares.
    void SetBattle(int useCount, bool isShortage);
    void SetLesson() { SetStockOnly(); }
    void SetStockOnly();

private:
    void ShowCost(const std::string& cost, int rewardMultiple, bool isShortage);

    Wired<Label> _voltageCountText{this, "_voltageCountText"};
    Wired<Label> _voltageShortageCountText{this, "_voltageShortageCountText"};
    Wired<Label> _voltageMultiplierText{this, "_voltageMultiplierText"};
    // `_startOnlyImage` and `_rehearsalImage` are each shown instead of `_cost`.
    Wired<Node> _startOnlyImage{this, "_startOnlyImage"};
    Wired<Node> _rehearsalImage{this, "_rehearsalImage"};
    Wired<Node> _cost{this, "_cost"};
};
