#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
} // namespace Engine

// One of the amounts of an event's stock that a play can take.
class EventStockSelectCell : public Component {
public:
    // With its multiplier.
    Event<int> OnSelect;

    void Render(int price, int multiplier);
    // Marks it when that is its own.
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
