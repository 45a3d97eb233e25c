#pragma once

#include "shared/services/DJBoothRecords.h"

namespace Server {

class Call;

// What a player's club offers to its visitors.
struct DJBooth {
    // Also those that rest: a live pass lets its holder have more of them, which wait when it has ended for the next.
    std::vector<Shared::Services::DJBoothMedley> Setlists;

    static const RecordTable<DJBooth>& Describe();
};

// Those that the user has now, in their order.
std::vector<Shared::Services::DJBoothMedley*> SetlistsOf(Call& call, std::int64_t userId);

// Gives the caller as many as they may have. One of them is always open, since the last cannot be closed.
void FurnishBooth(Call& call);

} // namespace Server
