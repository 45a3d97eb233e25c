#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Card.h"

class CardSkillView;
class CardStackCountIcon;

// Shows what stacking changes of a card: the stack count, the strongest parameter and the passive skill.
class CardStackCardView : public Component {
public:
    // `index` tells which parameter is shown.
    void Render(const Shared::Objects::Card& card, int index);

private:
    Wired<CardStackCountIcon> _stackCount{this, "_stackCount"};
    Wired<Label> _parameter{this, "_parameter"};
    Wired<Label> _passiveLevel{this, "_passiveLevel"};
    Wired<CardSkillView> _passiveDescription{this, "_passiveDescription"};
};
