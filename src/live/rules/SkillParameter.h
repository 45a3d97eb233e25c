#pragma once

#include "shared/objects/Card.h"

// The effects of a card's skill at its present level.
struct SkillParameter {
    SkillParameter() = default;
    explicit SkillParameter(const Shared::Objects::Card& card);

    int RecoveryValue = 0;
    int ComboSupportCount = 0;
    int ScoreUpRate = 0;        // percent
    int PerfectScoreUpRate = 0; // additional percent for perfect hits
    float Seconds = 0;
    // A description for the player, with one line for each effect.
    std::string Description;
};
