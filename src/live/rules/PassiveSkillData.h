#pragma once

#include "shared/objects/Card.h"

// The combined effect of a deck's passive skills. Of each kind of skill, only the strongest counts.
struct PassiveSkillData {
    explicit PassiveSkillData(const std::vector<std::shared_ptr<Shared::Objects::Card>>& cards = {});

    float FeverMultiplier = 1;
    float FeverGaugeMultiplier = 1; // applies to the number of hits that fill the gauge
    float ScoreMultiplier = 1;
    float AssistMultiplier = 1;
    float DamageMultiplier = 1;
    // The player gets the fever even when the other members of the room have not filled their gauges.
    bool HasFeverSupport = false;
    // For the player to read, with a line for each skill that counts.
    std::string Text;
};
