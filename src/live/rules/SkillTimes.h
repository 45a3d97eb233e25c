#pragma once

#include <vector>

// Chooses `count` times between start and end at which skills fire, spread as evenly as possible. The charts propose
// times. If these are too many, some are left out. If they are too few, further times are added between them.
std::vector<float> ChooseSkillTimes(float startTime, float endTime, std::vector<float> proposed, int count);
