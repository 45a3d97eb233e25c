#pragma once

#include "shared/logic/LiveCalculator.h"

#include <numeric>

// The scores of the members of a room, and the total that they are to reach together.
struct MultiScoreData {
    int TargetScore = 0;
    std::array<int, 4> Scores{}; // the player's own comes first

    int Total() const { return std::accumulate(Scores.begin(), Scores.end(), 0); }
    ::ScoreRank ScoreRank() const { return Shared::Logic::LiveCalculator::GetScoreRank(Total(), TargetScore); }
};
