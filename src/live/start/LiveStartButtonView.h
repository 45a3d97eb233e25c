#pragma once

namespace Engine {
class Label;
}

// The texts on the start button: the stamina that a start costs, and by how much the rewards are multiplied.
class LiveStartButtonView : public Component {
public:
    // `requestUseCount` is the stamina that the player has chosen to spend. `useCount` is the stamina that a start
    // would really spend, see VoltageMultiplierSelectButtonView::UseCount().
    void SetNormal(int useCount, int requestUseCount, bool isShortage);
    // In a battle, joining has already cost stamina, which pays for the rewards once. `useCount` is the stamina that is
    // spent in addition, to multiply the rewards.
    void SetBattle(int useCount, bool isShortage);
    void SetLesson() { SetStockOnly(); }
    void SetStockOnly();

private:
    void ShowCost(const std::string& cost, int rewardMultiple, bool isShortage);

    Wired<Label> _voltageCountText{this, "_voltageCountText"};
    Wired<Label> _voltageShortageCountText{this, "_voltageShortageCountText"};
    Wired<Label> _voltageMultiplierText{this, "_voltageMultiplierText"};
    // Only one of the three is shown at a time.
    Wired<Node> _startOnlyImage{this, "_startOnlyImage"};
    Wired<Node> _rehearsalImage{this, "_rehearsalImage"};
    Wired<Node> _cost{this, "_cost"};
};
