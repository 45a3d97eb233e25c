#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Operation.h"
#include "shared/objects/Card.h"

class AttributeIcon;
class GachaAnimationRarityStar;

// Whose card it is, what it is called, and how rare it is.
class GachaAnimationNameView : public Component {
public:
    // Without its bars and its mark, which a timeline shows.
    void Render(const Shared::Objects::Card& card, std::optional<float> characterNameSize = {});
    void ShowNewIcon();
    // Nothing where the card has no such bar.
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
