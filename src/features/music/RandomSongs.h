#pragma once

#include <cstddef>
#include <vector>

// Returns the songs of `count` random charts, so the same song may appear more than once. If there are fewer charts,
// returns fewer songs. Debug starters use this for screens that the player usually reaches by choosing songs.
std::vector<int> RandomSongs(std::size_t count);
