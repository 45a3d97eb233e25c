#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
} // namespace Engine

// One of the amounts that the player can choose to pay for a play.
class EventStockSelectCell : public Component {
public:
    // Called with the multiplier of this cell when the player presses it.
    Event<int> OnSelect;

    void Render(int price, int multiplier);
    // Marks this cell if it has the chosen multiplier.
    void UpdateView(int chosenMultiplier);

protected:
    void OnWake() override;

private:
    Wired<Label> _useAmount{this, "_useAmount"};
    Wired<Label> _multiplierText{this, "_multiplierText"};
    Wired<Button> _button{this, "_button"};
    Wired<Node> _onObject{this, "_onObject"};
    int _multiplier = 0;
};
