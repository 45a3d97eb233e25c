#pragma once

#include "core/Bytes.h"
#include "features/events/common/CharacterVoicePlayer.h"

// What the balls of one draw change on a bingo card.
struct BingoDraw {
    // `numbers` contains the numbers on the card before the draw. 0 stands for a cell whose number has already been
    // drawn, and for the free cell in the centre.
    BingoDraw(const Bytes& numbers, const Bytes& balls);

    Bytes NumbersAfter;
    std::vector<int> HitCells;
    std::vector<int> NewLines;
    // After the draw, how many lines lack only one cell (a reach), and which cells these are.
    int ReachCount = 0;
    std::set<int> ReachCells;
    // Whether the reaches are shown after the draw. This is the case if there is a new reach or a new line.
    bool CelebratesReach = false;
    // What the character says about the draw. ReactionNumber is higher for more new lines or, without a new line, for
    // more reaches. The character sounds more excited with a higher number.
    CharacterVoiceType Reaction = CharacterVoiceType::NoReach;
    int ReactionNumber = 0;
};
