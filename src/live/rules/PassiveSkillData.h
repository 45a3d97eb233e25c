#pragma once

#include "shared/objects/Card.h"

// What the passive skills of a deck come to. Of each kind only the strongest counts.
struct PassiveSkillData {
    explicit PassiveSkillData(const std::vector<std::shared_ptr<Shared::Objects::Card>>& cards = {});

    float FeverMultiplier = 1;
    float FeverGaugeMultiplier = 1; // on the number of hits that fill the gauge
    float ScoreMultiplier = 1;
    float AssistMultiplier = 1;
    float DamageMultiplier = 1;
    // The fever begins without waiting for the rest of the room.
    bool HasFeverSupport = false;
    // A line for each skill that counts.
    std::string Text;
};
