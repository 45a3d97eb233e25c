#pragma once

#include <cstddef>
#include <vector>

// Returns the ids of `count` random songs, or fewer if there are not enough. A song may appear twice. Debug starters
// use this for screens that the player usually reaches by choosing songs.
std::vector<int> RandomSongs(std::size_t count);
