#pragma once

#include <array>

// One number for each of a card's three parameters: heart, technical, physical.
using CardParameters = std::array<int, 3>;
