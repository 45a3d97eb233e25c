#pragma once

#include "shared/services/DJBoothRecords.h"

namespace Server {

class Call;

// The set lists that a player's club offers to its visitors.
struct DJBooth {
    // All set lists that the player has ever had. Players with a live pass have more of them. When the pass has ended,
    // these set lists stay here, but SetlistsOf() leaves them out.
    std::vector<Shared::Services::DJBoothMedley> Setlists;

    static const RecordTable<DJBooth>& Describe();
};

// Returns the set lists that the user may use now, in their order.
std::vector<Shared::Services::DJBoothMedley*> SetlistsOf(Call& call, std::int64_t userId);

// Adds empty set lists to the caller's booth, up to the number that the caller may have now. If no set list is open to
// visitors, opens one, because players can never close their last open set list.
void FurnishBooth(Call& call);

} // namespace Server
