#pragma once

#include "assets/sound/OutgameSE.h"

#include <ostream>
#include <vector>

// Tells a test which interface sounds the game plays while this object lives:
//
//     HeardSounds sounds;
//     Click(closeButton);
//     EXPECT_THAT(sounds.Take(), ElementsAre(OutgameSE::Cancel));
class HeardSounds {
public:
    // Replaces the cue sheet of the interface sounds with one that has the same cues, but is silent.
    HeardSounds();

    // Returns the sounds that were played since the last call, in order. When there were more than 32, only the last
    // 32.
    std::vector<OutgameSE> Take();
};

inline void PrintTo(OutgameSE se, std::ostream* out)
{
    *out << EnumName(se);
}
