#pragma once

#include "shared/logic/LiveCalculator.h"

#include <numeric>

// The score board of a room.
struct MultiScoreData {
    int TargetScore = 0;
    std::array<int, 4> Scores{}; // the player's own comes first

    int Total() const { return std::accumulate(Scores.begin(), Scores.end(), 0); }
    ::ScoreRank ScoreRank() const { return Shared::Logic::LiveCalculator::GetScoreRank(Total(), TargetScore); }
};
