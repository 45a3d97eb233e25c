#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Card.h"

class LoopText;

// What a card's skill and its passive skill do. A layout has as many of the texts as it needs.
class CardSkillView : public Component {
public:
    void SetData(const Shared::Objects::Card& card);

private:
    std::string PassiveDescriptionOf(const Shared::Objects::Card& card) const;

    Wired<LoopText> _skillNameText{this, "_skillNameText", Optional};
    Wired<Label> _skillDescriptionText{this, "_skillDescriptionText", Optional};
    Wired<Label> _passiveSkillDescriptionText{this, "_passiveSkillDescriptionText", Optional};
    Setting<Color> _parameterColor{this, "_parameterColor", Color::Clear}; // of the passive skill's strength
};
