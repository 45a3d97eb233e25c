#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Card.h"

class AttributeIcon;
class RarityStarIcon;

// A card in one line: attribute, title with the character's name, and rarity.
class CardNameView : public Component {
public:
    void Render(const Shared::Objects::Card& card);

private:
    Wired<AttributeIcon> _attributeIcon{this, "_attributeIcon"};
    Wired<Label> _cardNameText{this, "_cardNameText"};
    Wired<RarityStarIcon> _rarityStar{this, "_rarityStar"};
};
