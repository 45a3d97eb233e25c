#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Card.h"

class CardSkillView;
class CardStackCountIcon;

// Shows those values of a card that stacking raises: the stack count, one parameter and the passive skill.
class CardStackCardView : public Component {
public:
    // `index` is the position of the parameter in Card::GetParameters().
    void Render(const Shared::Objects::Card& card, int index);

private:
    Wired<CardStackCountIcon> _stackCount{this, "_stackCount"};
    Wired<Label> _parameter{this, "_parameter"};
    Wired<Label> _passiveLevel{this, "_passiveLevel"};
    Wired<CardSkillView> _passiveDescription{this, "_passiveDescription"};
};
