#pragma once

#include "tools/compose/score/Score.h"

namespace Compose {

// Lays the sections of a score one behind the other and writes out all their notes.
Song Arrange(const Score& score, const Words& form);

} // namespace Compose
