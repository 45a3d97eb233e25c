#pragma once

#include "shared/logic/LiveCalculator.h"

#include <numeric>

// The scores of a room's members, and the total score that they are meant to reach together.
struct MultiScoreData {
    int TargetScore = 0;
    std::array<int, 4> Scores{}; // the player's own score is the first

    int Total() const { return std::accumulate(Scores.begin(), Scores.end(), 0); }
    ::ScoreRank ScoreRank() const { return Shared::Logic::LiveCalculator::GetScoreRank(Total(), TargetScore); }
};
