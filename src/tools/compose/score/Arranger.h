#pragma once

#include "tools/compose/score/Score.h"

namespace Compose {

// Turns a score into a song. `form` names its sections in the order in which they are played, and all their notes are
// written out.
Song Arrange(const Score& score, const Words& form);

} // namespace Compose
