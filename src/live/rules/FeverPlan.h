#pragma once

#include <span>

struct PassiveSkillData;

// When the fever of a live can be had, what it takes, and what it brings.
struct FeverPlan {
    FeverPlan() = default;
    FeverPlan(std::span<const float> noteTimes, float prepareTime, float beginTime, float endTime,
              const PassiveSkillData& passive);

    // The gauge is filled between the first two.
    float PrepareTime = 0;
    float FinishPrepareTime = 0;
    float BeginTime = 0;
    float EndTime = 0;
    // The perfect hits that fill it.
    int NeedCount = 0;
    // The fewer of the notes fall into the fever, the higher it is.
    float Multiplier = 1;
    bool HasFeverSupport = false;
};
