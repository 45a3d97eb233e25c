#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Card.h"

class LoopText;

// Describes a card's skill and passive skill. A layout may leave out those texts that it does not need.
class CardSkillView : public Component {
public:
    void SetData(const Shared::Objects::Card& card);

private:
    std::string PassiveDescriptionOf(const Shared::Objects::Card& card) const;

    Wired<LoopText> _skillNameText{this, "_skillNameText", Optional};
    Wired<Label> _skillDescriptionText{this, "_skillDescriptionText", Optional};
    Wired<Label> _passiveSkillDescriptionText{this, "_passiveSkillDescriptionText", Optional};
    // The colour of the number in the passive skill's description that tells how strong the skill is. With
    // Color::Clear, the number has the same colour as the text around it.
    Setting<Color> _parameterColor{this, "_parameterColor", Color::Clear};
};
