#pragma once

#include "core/Record.h"
#include "shared/objects/Inventory.h"
#include "shared/objects/MissionTypes.h"
#include "shared/objects/Reward.h"

namespace Shared::Services {

// The whole present box, or only the presents that were just claimed.
struct PresentResponse {
    OrderedMap<std::int64_t, Objects::Present> Presents;
    std::shared_ptr<Objects::Inventory> Inventory;
    // Things that the player has ordered from exchange shops, and that have not arrived yet. On arrival, they are
    // granted without being claimed.
    std::vector<Objects::Present> Deliveries;

    static const RecordTable<PresentResponse>& Describe();
};

// This month's mileage rank, and the points towards next month's rank.
struct MileageStatus {
    MileageRank Rank{};
    int Point = 0;

    static const RecordTable<MileageStatus>& Describe();
};

} // namespace Shared::Services
