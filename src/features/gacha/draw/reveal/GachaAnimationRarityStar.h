#pragma once

#include "engine/scene/Component.h"

// One bar of the meter that tells a card's pressing.
class GachaAnimationRarityStar : public Component {
public:
    void Setup(bool isAnniversary);
    void Show();

private:
    Wired<Node[]> _normalStars{this, "_normalStars"};
    Wired<Node[]> _specialStars{this, "_specialStars"};
};
