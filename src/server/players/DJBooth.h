#pragma once

#include "shared/services/DJBoothRecords.h"

namespace Server {

class Call;

// The set lists in the DJ booth of a player's club.
struct DJBooth {
    // All set lists that the player has ever had. Players with a live pass have more of them. When the pass has ended,
    // these set lists stay here, but SetlistsOf() leaves them out.
    std::vector<Shared::Services::DJBoothMedley> Setlists;

    static const RecordTable<DJBooth>& Describe();
};

// Returns the set lists that the user may use now, sorted by SetlistId.
std::vector<Shared::Services::DJBoothMedley*> SetlistsOf(Call& call, std::int64_t userId);

// Adds empty set lists to the caller's booth, up to the number that the caller may have now. Every booth must have a
// set list that is open to visitors. So if there is none, opens one.
void FurnishBooth(Call& call);

} // namespace Server
