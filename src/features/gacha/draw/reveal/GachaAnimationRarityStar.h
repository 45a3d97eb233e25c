#pragma once

#include "engine/scene/Component.h"

// One of the bars that show the rarity of a card. The code calls these bars stars.
class GachaAnimationRarityStar : public Component {
public:
    void Setup(bool isAnniversary);
    void Show();

private:
    Wired<Node[]> _normalStars{this, "_normalStars"};
    Wired<Node[]> _specialStars{this, "_specialStars"};
};
