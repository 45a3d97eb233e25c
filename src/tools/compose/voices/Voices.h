#pragma once

#include "core/Bytes.h"
#include "tools/compose/score/Score.h"

namespace Compose {

// The cue sheet of a story's voices. There are thousands, so they are coded as small as speech may be.
Bytes RenderVoices(const Score& score);

} // namespace Compose
