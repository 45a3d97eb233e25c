#pragma once

#include "core/Bytes.h"
#include "tools/compose/score/Score.h"

namespace Compose {

// Renders the spoken lines of a story into one cue sheet. All stories together have thousands of lines, so they are
// coded as small as speech allows.
Bytes RenderVoices(const Score& score);

} // namespace Compose
