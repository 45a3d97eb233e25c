#pragma once

#include "core/Bytes.h"
#include "features/events/common/CharacterVoicePlayer.h"

// What the balls of one draw change on a bingo card.
struct BingoDraw {
    // `numbers` contains the numbers on the card before the draw. 0 stands for a cell whose number has already been
    // drawn. The free cell in the centre is left out.
    BingoDraw(const Bytes& numbers, const Bytes& balls);

    Bytes NumbersAfter;
    std::vector<int> HitCells;
    std::vector<int> NewLines;
    // After the draw, how many lines lack only one cell (a reach), and which cells these are.
    int ReachCount = 0;
    std::set<int> ReachCells;
    // Whether the reaches are shown after the draw. This is the case if there are any, and the draw has brought a new
    // reach or a new line.
    bool CelebratesReach = false;
    // What the character says about the draw. ReactionNumber chooses the recording: for Bingo, it is the number of
    // rows, columns or diagonals that are newly complete, at most 3. For Reach, it is the number of reaches, at most 4.
    CharacterVoiceType Reaction = CharacterVoiceType::NoReach;
    int ReactionNumber = 0;
};
