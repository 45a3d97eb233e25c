#pragma once

#include "tools/compose/score/Score.h"

namespace Compose {

// Turns a score into a song. `form` has the names of the sections in the order in which they are played. A section that
// is played several times gets its notes each time.
Song Arrange(const Score& score, const Words& form);

} // namespace Compose
