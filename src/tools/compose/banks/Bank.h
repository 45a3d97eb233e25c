#pragma once

#include "core/Bytes.h"
#include "tools/compose/score/Score.h"

namespace Compose {

// The cue sheet with all cues of a score, enciphered unless the key is 0.
Bytes RenderBank(const Score& score, std::uint64_t key);

} // namespace Compose
