#pragma once

#include "core/Codec.h"
#include "tools/pack/Statement.h"

namespace Packer {

// Converts a word to the type of a member, and writes it to `value`. Throws a Problem when the word does not fit the
// type.
void ReadWord(const Word& word, const Codec& type, void* value);

} // namespace Packer
