#pragma once

#include <cstddef>
#include <vector>

// Returns the ids of that many random songs; fewer when there are not enough. A song may come twice, because charts are
// drawn, not songs. For debug starters of screens that otherwise follow a choice of songs.
std::vector<int> RandomSongs(std::size_t count);
