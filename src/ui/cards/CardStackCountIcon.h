#pragma once

#include "engine/graphics/Image.h"
#include "shared/objects/Card.h"

// The mark of how often a card has been stacked. It is absent for a count that has no picture.
class CardStackCountIcon : public Component {
public:
    void Render(const Shared::Objects::Card& card) { Render(card.StackCount); }
    void Render(int stackCount);

private:
    Wired<Image> _stackCount{this, "_stackCount"};
    Setting<std::vector<std::shared_ptr<Picture>>> _stackCountSprites{this, "_stackCountSprites"}; // From one step on.
};
