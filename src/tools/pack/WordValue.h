#pragma once

#include "core/Codec.h"
#include "tools/pack/Statement.h"

namespace Packer {

// Sets a member of a row to what a word says. Throws a Problem when the word is not of the member's type.
void ReadWord(const Word& word, const Codec& type, void* value);

} // namespace Packer
