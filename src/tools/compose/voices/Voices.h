#pragma once

#include "core/Bytes.h"
#include "tools/compose/score/Score.h"

namespace Compose {

// Renders the voices of a story into one cue sheet. There are thousands of them, so they are coded as small as speech
// allows.
Bytes RenderVoices(const Score& score);

} // namespace Compose
