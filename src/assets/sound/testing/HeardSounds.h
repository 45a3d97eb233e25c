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
    // Puts a bank of its own in the place of the game's.
    HeardSounds();

    // Those since the last call, in order; of very many, the latest 32.
    std::vector<OutgameSE> Take();
};

inline void PrintTo(OutgameSE se, std::ostream* out)
{
    *out << EnumName(se);
}
