#include "live/rules/FeverPlan.h"

#include "core/Numbers.h"
#include "live/rules/LiveConfig.h"
#include "live/rules/PassiveSkillData.h"

FeverPlan::FeverPlan(std::span<const float> noteTimes, float prepareTime, float beginTime, float endTime,
                     const PassiveSkillData& passive)
    : PrepareTime(prepareTime),
      FinishPrepareTime(beginTime - LiveConfig::Instance().FeverMargin()),
      BeginTime(beginTime),
      EndTime(endTime),
      HasFeverSupport(passive.HasFeverSupport)
{
    const auto notesWhere = [noteTimes](auto holds) {
        return static_cast<float>(std::ranges::count_if(noteTimes, holds));
    };

    const float filling = notesWhere([this](float time) { return PrepareTime < time && time < FinishPrepareTime; });
    NeedCount = CeilToInt(std::min(0.8f, filling * 0.005f + 0.5f) * passive.FeverGaugeMultiplier * filling);

    const float inFever = notesWhere([this](float time) { return BeginTime <= time && time < EndTime; });
    if (inFever > 0)
        Multiplier = Clamp(2 * std::pow(0.28f / (inFever / static_cast<float>(noteTimes.size())), 0.6f), 1.1f, 5.0f);
    Multiplier *= passive.FeverMultiplier;
}
