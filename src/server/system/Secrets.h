#pragma once

#include "core/Random.h"

#include <string>

namespace Server {

// A number that nobody can predict, for players to read out and type. It does not begin with a zero.
std::string RandomDigits(int count);

// For drops and draws: seeded anew from the system's source, so that no outcome tells of the next.
Random UnpredictableRandom();

} // namespace Server
