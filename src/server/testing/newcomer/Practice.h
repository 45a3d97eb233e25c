#pragma once

#include "core/Random.h"
#include "shared/services/LiveRecords.h"

namespace Server {

// How well the simulated player plays lives: a little better after each one.
class Practice {
public:
    static constexpr double MinutesOfALive = 3; // including the menus before it and the result after it

    // The highest chart level that the player can get through.
    float Reach() const;
    int LiveCount() const { return _liveCount; }
    Shared::Services::ScoreData Perform(const std::vector<int>& chartIds, int deckPower);

private:
    Random _random{20250401};
    int _liveCount = 0;
};

} // namespace Server
