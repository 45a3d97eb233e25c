#pragma once

#include "engine/text/TextQuads.h"

namespace KineticTypo {

// The animation of one character in a text.
struct AnimationData {
    TextCharacter Source; // the character as the label has laid it out
    Vector3 StartPositionOffset;
    Vector3 EndPositionOffset;
    float TimeOffset = 0; // the character begins to move this many seconds after the start
};

// The position and opacity of one character of the text at one moment. The position is relative to the place that the
// label has given to the character.
struct CharacterPose {
    Vector3 offset;
    float alpha = 1;
};

} // namespace KineticTypo
