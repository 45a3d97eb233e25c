#pragma once

#include "shared/objects/Card.h"

// The combined effect of a deck's passive skills. When several skills have the same kind of effect, only the strongest
// counts.
struct PassiveSkillData {
    explicit PassiveSkillData(const std::vector<std::shared_ptr<Shared::Objects::Card>>& cards = {});

    float FeverMultiplier = 1;
    // the factor for the number of hits that fill the gauge; below 1, fewer hits are enough
    float FeverGaugeMultiplier = 1;
    float ScoreMultiplier = 1;
    float AssistMultiplier = 1;
    float DamageMultiplier = 1;
    // Whether the player gets the fever even if other members of the room have not filled their gauges.
    bool HasFeverSupport = false;
    // A description for the player, with one line for each skill that has an effect. If there are none, the text says
    // so.
    std::string Text;
};
