#pragma once

#include "shared/services/DJBoothRecords.h"

namespace Server {

// What a player's club offers to its visitors.
struct DJBooth {
    std::vector<Shared::Services::DJBoothMedley> Setlists;

    static const RecordTable<DJBooth>& Describe();
};

} // namespace Server
