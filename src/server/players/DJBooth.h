#pragma once

#include "shared/services/DJBoothRecords.h"

namespace Server {

class Call;

// The set lists that a player's club offers to its visitors.
struct DJBooth {
    // All set lists that the player has ever had. A live pass allows more of them. When it has ended, the surplus is
    // kept here, but SetlistsOf() leaves it out.
    std::vector<Shared::Services::DJBoothMedley> Setlists;

    static const RecordTable<DJBooth>& Describe();
};

// Returns the set lists that the user may use now, in their order.
std::vector<Shared::Services::DJBoothMedley*> SetlistsOf(Call& call, std::int64_t userId);

// Fills the caller's booth up to the number of set lists that they may have now. If none of them is open to visitors,
// opens one, because players can never close their last open set list.
void FurnishBooth(Call& call);

} // namespace Server
