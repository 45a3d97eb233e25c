#pragma once

#include "tools/compose/score/Score.h"

namespace Compose {

// Turns a score into a song. `form` has the names of the sections in the order in which they are played. When a section
// is played several times, the song contains its notes several times.
Song Arrange(const Score& score, const Words& form);

} // namespace Compose
