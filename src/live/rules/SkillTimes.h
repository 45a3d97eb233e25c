#pragma once

#include <vector>

// Makes exactly `count` times of those that the charts propose, as evenly spread between start and end as can be: by
// leaving some out, or by putting more into the gaps.
std::vector<float> ChooseSkillTimes(float startTime, float endTime, std::vector<float> proposed, int count);
