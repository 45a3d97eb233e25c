#pragma once

#include <vector>

namespace Server {

// Returns the songs of the charts that a request names, in the same order, so that they can be compared with the songs
// of a set list. For an unknown chart, the song's id is 0.
std::vector<int> SongsOf(const std::vector<int>& chartIds);

} // namespace Server
