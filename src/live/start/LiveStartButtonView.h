#pragma once

namespace Engine {
class Label;
}

// The face of the start button: what a start costs, and what it earns.
class LiveStartButtonView : public Component {
public:
    // `requestUseCount` is what the player has chosen, `useCount` what there is stamina for.
    void SetNormal(int useCount, int requestUseCount, bool isShortage);
    // In a battle the count comes on top of one.
    void SetBattle(int useCount, bool isShortage);
    void SetLesson() { SetStockOnly(); }
    void SetStockOnly();

private:
    void ShowCost(const std::string& cost, int rewardMultiple, bool isShortage);

    Wired<Label> _voltageCountText{this, "_voltageCountText"};
    Wired<Label> _voltageShortageCountText{this, "_voltageShortageCountText"};
    Wired<Label> _voltageMultiplierText{this, "_voltageMultiplierText"};
    // Each stands in place of the cost.
    Wired<Node> _startOnlyImage{this, "_startOnlyImage"};
    Wired<Node> _rehearsalImage{this, "_rehearsalImage"};
    Wired<Node> _cost{this, "_cost"};
};
