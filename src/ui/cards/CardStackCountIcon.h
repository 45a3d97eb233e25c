#pragma once

#include "engine/graphics/Image.h"
#include "shared/objects/Card.h"

// Shows how often a card has been stacked. Hidden for numbers without a picture, such as 0.
class CardStackCountIcon : public Component {
public:
    void Render(const Shared::Objects::Card& card) { Render(card.StackCount); }
    void Render(int stackCount);

private:
    Wired<Image> _stackCount{this, "_stackCount"};
    // The first picture is for a count of 1.
    Setting<std::vector<std::shared_ptr<Picture>>> _stackCountSprites{this, "_stackCountSprites"};
};
