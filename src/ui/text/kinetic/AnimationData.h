#pragma once

#include "engine/text/TextQuads.h"

namespace KineticTypo {

// One character of a text whose characters move one by one.
struct AnimationData {
    TextCharacter Source; // the character as the label has laid it out
    Vector3 StartPositionOffset;
    Vector3 EndPositionOffset;
    float TimeOffset = 0; // seconds from the start of the play until this character begins to move
};

// Where a character is at one moment, relative to its place in the text, and how opaque it is.
struct CharacterPose {
    Vector3 offset;
    float alpha = 1;
};

} // namespace KineticTypo
