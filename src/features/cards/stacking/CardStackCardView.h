#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Card.h"

class CardSkillView;
class CardStackCountIcon;

// What stacking changes of a card: its mark, its strongest value, and its passive skill.
class CardStackCardView : public Component {
public:
    // `index` is that of the value.
    void Render(const Shared::Objects::Card& card, int index);

private:
    Wired<CardStackCountIcon> _stackCount{this, "_stackCount"};
    Wired<Label> _parameter{this, "_parameter"};
    Wired<Label> _passiveLevel{this, "_passiveLevel"};
    Wired<CardSkillView> _passiveDescription{this, "_passiveDescription"};
};
