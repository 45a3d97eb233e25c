#pragma once

#include "core/Bytes.h"
#include "core/Random.h"

#include <string>

namespace Server {

// A number that nobody can predict, for players to read out and type. It does not begin with a zero.
std::string RandomDigits(int count);

// Slow and hungry for memory on purpose: what people choose themselves is short enough to be guessed.
Bytes HashPassword(std::string_view password, ByteView salt);

// For drops and draws: seeded anew from the system's source, so that no outcome tells of the next.
Random UnpredictableRandom();
// One element of a list, which must have some.
template <class List> List::value_type DrawFrom(const List& list)
{
    return list.at(UnpredictableRandom().Int(0, static_cast<int>(list.size())));
}
// For the console: from now on the seeds of drops and draws follow from this one. Secrets stay secret.
void MakeDrawsRepeatable(std::uint64_t seed);

} // namespace Server
