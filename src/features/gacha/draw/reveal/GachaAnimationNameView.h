#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Operation.h"
#include "shared/objects/Card.h"

class AttributeIcon;
class GachaAnimationRarityStar;

// Shows the names of the character and the card, the card's attribute, and its rarity.
class GachaAnimationNameView : public Component {
public:
    // The rarity bars and the "new" icon stay hidden at first. The timeline of the animation shows them later.
    void Render(const Shared::Objects::Card& card, std::optional<float> characterNameSize = {});
    void ShowNewIcon();
    // Shows one bar of the rarity. Does nothing if the card is not rare enough to have that bar.
    void ShowStar(int index);

private:
    Wired<Label> _charaName{this, "_charaName"};
    Wired<Label> _cardName{this, "_cardName"};
    Wired<AttributeIcon> _attributeIcon{this, "_attributeIcon"};
    Wired<Node> _newIcon{this, "_newIcon"};
    Wired<GachaAnimationRarityStar[]> _rarityStars{this, "_rarityStars"};
    int _rarityId = 0;

    Operation _showStar{this, "ShowStar", [this](float index) { ShowStar(int(index)); }};
};
