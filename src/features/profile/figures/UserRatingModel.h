#pragma once

#include "features/profile/figures/ClearCounts.h"

// What one song adds to a player's rating.
struct UserRatingModel {
    const ChartMaster* Chart = nullptr;
    int SoloScore = 0;
    int Rating = 0;

    // Returns the songs from which the rating is calculated, the best first. Each song comes with the chart on which
    // the player has the highest score.
    static std::vector<UserRatingModel> ListOf(const ClearInfoMap& clearInfos);
};
