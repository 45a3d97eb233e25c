#pragma once

#include <span>

struct PassiveSkillData;

// The fever is a bonus of lives in a room: for a while, scores are multiplied. This is the plan for one live: when the
// fever begins and ends, what it takes to get it, and by how much it multiplies scores. All times are in seconds of the
// live.
struct FeverPlan {
    FeverPlan() = default;
    FeverPlan(std::span<const float> noteTimes, float prepareTime, float beginTime, float endTime,
              const PassiveSkillData& passive);

    // The player fills the fever gauge between PrepareTime and FinishPrepareTime.
    float PrepareTime = 0;
    float FinishPrepareTime = 0;
    float BeginTime = 0;
    float EndTime = 0;
    // How many perfect hits fill the gauge.
    int NeedCount = 0;
    // The fewer of the live's notes fall into the fever, the higher the multiplier.
    float Multiplier = 1;
    bool HasFeverSupport = false;
};
