#pragma once

#include "core/Bytes.h"
#include "features/events/common/CharacterVoicePlayer.h"

// What a handful of balls does to a card.
struct BingoDraw {
    // `numbers` is the card before the draw.
    BingoDraw(const Bytes& numbers, const Bytes& balls);

    Bytes NumbersAfter;
    std::vector<int> HitCells;
    std::vector<int> NewLines;
    // All lines that are one cell short afterwards, and those cells.
    int ReachCount = 0;
    std::set<int> ReachCells;
    // A reach is shown off when the draw has changed any line.
    bool CelebratesReach = false;
    // What the character says to it: the more lines, the more excited.
    CharacterVoiceType Reaction = CharacterVoiceType::NoReach;
    int ReactionNumber = 0;
};
