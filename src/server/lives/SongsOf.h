#pragma once

#include <vector>

namespace Server {

// The songs that a request names by their charts, in its order, to compare them with a set list's. 0 stands for that of
// an unknown chart.
std::vector<int> SongsOf(const std::vector<int>& chartIds);

} // namespace Server
