#pragma once

#include <span>

struct PassiveSkillData;

// When the fever of one live begins and ends, how the player gets it, and what it brings. The fever is a bonus of lives
// in a room: scores are multiplied for a while. All times are in seconds on the live's clock.
struct FeverPlan {
    FeverPlan() = default;
    FeverPlan(std::span<const float> noteTimes, float prepareTime, float beginTime, float endTime,
              const PassiveSkillData& passive);

    // The player fills the fever gauge between PrepareTime and FinishPrepareTime.
    float PrepareTime = 0;
    float FinishPrepareTime = 0;
    float BeginTime = 0;
    float EndTime = 0;
    // The number of perfect hits that fill the gauge.
    int NeedCount = 0;
    // The factor for scores during the fever. The smaller the fever's share of the notes, the higher the factor.
    float Multiplier = 1;
    bool HasFeverSupport = false;
};
