#pragma once

#include "core/Bytes.h"
#include "tools/compose/score/Score.h"

namespace Compose {

// Renders all cues of a score into one cue sheet file, which is encrypted unless the key is 0.
Bytes RenderBank(const Score& score, std::uint64_t key);

} // namespace Compose
