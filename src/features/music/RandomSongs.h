#pragma once

#include <cstddef>
#include <vector>

// That many songs by chance, for the starters of screens that follow a choice. Each chart counts, so one may come
// twice.
std::vector<int> RandomSongs(std::size_t count);
