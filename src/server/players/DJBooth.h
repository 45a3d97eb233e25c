#pragma once

#include "shared/services/DJBoothRecords.h"

namespace Server {

class Call;

// What a player's club offers to its visitors.
struct DJBooth {
    // All that the player has ever had. A live pass allows more of them; without one, those beyond the number rest.
    std::vector<Shared::Services::DJBoothMedley> Setlists;

    static const RecordTable<DJBooth>& Describe();
};

// Those that the user has now, in their order.
std::vector<Shared::Services::DJBoothMedley*> SetlistsOf(Call& call, std::int64_t userId);

// Gives the caller as many as they may have. One of them is always open, since the last cannot be closed.
void FurnishBooth(Call& call);

} // namespace Server
