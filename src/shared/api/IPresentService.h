#pragma once

#include "shared/api/Method.h"
#include "shared/services/PresentRecords.h"

namespace Shared::Services {

// Lists the presents in the player's present box, and hands out those that the player claims.
struct IPresentService {
    static constexpr Method<PresentResponse()> GetAllPresentsAsync{"IPresentService/GetAllPresentsAsync"};
    static constexpr Method<PresentResponse(std::vector<std::int64_t> presentIds)> ClaimAsync{
        "IPresentService/ClaimAsync"};
};

using PresentServiceClient = IPresentService;

} // namespace Shared::Services
