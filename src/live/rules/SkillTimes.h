#pragma once

#include <vector>

// Chooses the `count` times at which skills fire, spread between start and end as evenly as possible. When the charts
// propose more times, some are left out. When they propose fewer, times are added in the gaps.
std::vector<float> ChooseSkillTimes(float startTime, float endTime, std::vector<float> proposed, int count);
