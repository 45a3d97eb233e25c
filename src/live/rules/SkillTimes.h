#pragma once

#include <vector>

// Returns `count` moments between `startTime` and `endTime` at which skills fire, spread as evenly as possible.
// `proposed` contains the moments that the charts propose. If there are too many, some are left out. If there are too
// few, further moments are added before, between or after them.
std::vector<float> ChooseSkillTimes(float startTime, float endTime, std::vector<float> proposed, int count);
