#pragma once

#include "features/profile/figures/ClearCounts.h"

// What one song adds to a player's rating.
struct UserRatingModel {
    const ChartMaster* Chart = nullptr;
    int SoloScore = 0;
    int Rating = 0;

    // The songs that make up the rating, each by its best chart, the best first.
    static std::vector<UserRatingModel> ListOf(const ClearInfoMap& clearInfos);
};
