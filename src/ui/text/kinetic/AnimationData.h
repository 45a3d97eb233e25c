#pragma once

#include "engine/text/TextQuads.h"

namespace KineticTypo {

// One character of a text whose characters move one by one.
struct AnimationData {
    TextCharacter Source; // As the label has laid it out.
    Vector3 StartPositionOffset;
    Vector3 EndPositionOffset;
    float TimeOffset = 0; // In seconds, from the beginning of the play to this character's.
};

// How a character stands at one moment.
struct CharacterPose {
    Vector3 offset;
    float alpha = 1;
};

} // namespace KineticTypo
