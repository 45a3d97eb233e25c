#pragma once

#include "core/Bytes.h"
#include "core/Random.h"

#include <string>

namespace Server {

// Returns a number that nobody can predict, for codes that players read out and type. It does not begin with a zero.
std::string RandomDigits(int count);

// Returns the password's hash. This takes much time and memory on purpose, because passwords that people choose are
// short enough to be found by trying them all.
Bytes HashPassword(std::string_view password, ByteView salt);

// Returns a new random generator for drops and draws. Every generator gets its own seed from the operating system, so
// that players cannot predict a draw from earlier ones.
Random UnpredictableRandom();
// Returns a random element of a list, which must not be empty.
template <class List> List::value_type DrawFrom(const List& list)
{
    return list.at(UnpredictableRandom().Int(0, static_cast<int>(list.size())));
}
// For the console: from now on, UnpredictableRandom() derives its seeds from this one, so that drops and draws can be
// repeated. Codes and tokens stay unpredictable.
void MakeDrawsRepeatable(std::uint64_t seed);

} // namespace Server
